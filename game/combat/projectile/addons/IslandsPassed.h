#pragma once
#include <vector>

#include "runtime/object/Component.h"

namespace Logic::Projectile {

// What a cart throws flies past its people's islands, as the cart itself drives past them: from below it would burst on
// their rock and fall back on it. What a flier shoots while it hovers before one flies out of it, where it would stay
// in the earth. And a ball of the player's that a part has closed in falls out of its unit.
class IslandsPassed : public Component {
 public:
  FIELDS(IslandsPassed, Component)

  static void Open(SceneObject& shot);     // while it still lies on its launcher
  static void OpenAll(SceneObject& shot);  // of a gun that cannot be aimed past them
  static void Close(SceneObject& shot);    // once it is another's, or nobody's, and has left them
  static void FallOut(SceneObject& shot);  // when it has come to rest, perhaps within a part

  void OnPhysicsStep() override;

 private:
  static void Pass(SceneObject& shot, std::vector<Ref<Collider>> rocks);
  bool IsInside() const;
  void LetGo();
  void Ignore(bool on);

  std::vector<Ref<Collider>> rocks;
  bool isClosing = false;
};

}  // namespace Logic::Projectile
