#pragma once
#include "runtime/object/SceneObject.h"

enum class GameSide : int;

namespace Logic::Projectile {

// A trail from the effects' pool, which a projectile carries for one flight.
class BorrowedTrail {
 public:
  static constexpr float seconds = 5;  // from the shot until its pool takes it back

  void Attach(Ref<SceneObject> trail, Transform& projectile, Ref<Transform> place = nullptr);
  void Launch(GameSide side);
  void Release();  // it fades where it is
  void GiveBack();
  bool IsAttached() const;

 private:
  Ref<SceneObject> effect;
  Ref<Transform> carrier;
};

}  // namespace Logic::Projectile
