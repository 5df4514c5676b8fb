#pragma once
#include <functional>

#include "runtime/canvas/controls/Button.h"
#include "runtime/object/SceneObject.h"

namespace Logic::UI::WeaponTestDrive {

// One of the two buttons that go through the projectiles of a weapon on trial.
class UIProjectileSwitch : public Component {
  FIELDS(UIProjectileSwitch, Component)

 public:
  enum class Direction { Previous = -1, Next = 1 };

  void Init(std::function<void(Direction)> onClick, Direction direction) {
    Button& button = Get<Button>() ? *Get<Button>() : object.Add<Button>();
    button.clicked.Remove(this, &Self::OnClicked);  // a continue sets the level's projectiles up again
    button.clicked.Add(this, &Self::OnClicked);
    action = [=] { onClick(direction); };
  }

 private:
  void OnClicked() { action(); }

  std::function<void()> action;
};

}  // namespace Logic::UI::WeaponTestDrive
