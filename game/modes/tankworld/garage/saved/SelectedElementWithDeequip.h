#pragma once
#include "game/data/progress/Component.h"
#include "game/data/progress/SavedInt.h"

namespace GameModes::TankMode::Scripts::Player::Data::Model {
// The uid of what the player has chosen, where he may choose nothing.
class SelectedElementWithDeequip : public Logic::Global::Data::Component {
 public:
  static constexpr int UnsetValue = NoItem;

  SelectedElementWithDeequip(const std::string& prefix, const std::string& identifier) : Component(prefix, identifier) {
    state = UnsetValue;
    Load(UnsetValue);
  }

  int State() const { return state; }
  void SetState(std::optional<int> selectedUid) {
    if (selectedUid != state) ChangeState(selectedUid.value_or(UnsetValue));
  }
};
}  // namespace GameModes::TankMode::Scripts::Player::Data::Model
