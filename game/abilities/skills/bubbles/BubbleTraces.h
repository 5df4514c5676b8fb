#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Weapon {
class WeaponGeneric;
}

// Stays beside a unit that a bubble has caught, so that all that the bubble did to it can be undone before its next
// spawn.
class BubbleTraces : public Component {
  FIELDS(BubbleTraces, Component)

 public:
  static BubbleTraces& Of(Logic::Weapon::WeaponGeneric& unit);

  // What is noted last is undone first, if it still exists then.
  template <class T, class Undo>
  void Note(Ref<T> changed, Undo undo) {
    undoings.push_back([changed, undo] {
      if (changed) undo(*changed);
    });
  }
  void Disable(Ref<Component> component);
  void Deactivate(SceneObject& thing);
  void UndoAll();

 private:
  std::vector<std::function<void()>> undoings;
};
