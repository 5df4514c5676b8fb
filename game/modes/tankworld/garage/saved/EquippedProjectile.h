/*
 * Keeps the projectile type of one slot as a saved number, with NoItem for an empty slot, and
 * shows it to callers as an optional.
 */
#pragma once
#include <optional>

#include "game/modes/tankworld/garage/saved/SelectedElementWithDeequip.h"
#include "runtime/object/Event.h"

enum class ProjectileType : int;

namespace Logic::Global::GameMode::TankMode {
// What one of a weapon's two slots is loaded with.
class EquippedProjectile : public Logic::Global::Data::Component {
 public:
  static constexpr int UnsetValue = NoItem;
  using Slot = std::optional<ProjectileType>;

  Event<Slot, Slot> ProjectileChanges;  // from, to

  EquippedProjectile(const std::string& prefix, int slotIndex) : Component(prefix, std::to_string(slotIndex)) {
    SetState(UnsetValue);
    Load(UnsetValue);
  }

  Slot Projectile() const { return state == UnsetValue ? Slot() : static_cast<ProjectileType>(state); }
  void SetProjectile(Slot projectile) {
    Slot old = Projectile();
    // Loading the same type again, or emptying an empty slot, neither changes the state nor tells
    // listeners.
    if (projectile == old) return;
    ChangeState(projectile ? static_cast<int>(*projectile) : UnsetValue);
    // Sent after the change, so Projectile() already gives the new type.
    ProjectileChanges(old, projectile);
  }
};
}  // namespace Logic::Global::GameMode::TankMode
