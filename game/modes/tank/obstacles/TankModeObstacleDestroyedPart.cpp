#include "game/modes/tank/obstacles/TankModeObstacleDestroyedPart.h"

#include "game/level/props/ObjectDisabler.h"
#include "runtime/object/Search.h"
#include "runtime/object/Transform.h"
#include "runtime/physics/Body.h"

void TankModeObstacleDestroyedPart::Init(WeaponPartMaterial ofBlock) {
  objectDisabler = View::ObjectDisabler::Of(object);
  rigidbody = Get<Body>();
  Initialize(ofBlock);
}

void TankModeObstacleDestroyedPart::Activate(Vector2 force, float torque) {
  transform.SetParent(nullptr);
  object.SetActive(true);
  objectDisabler->EnableAndDestroy();
  // It has left its stretch of ground, and would not go with that: endless stages would heap them up.
  Destroy(object, objectDisabler->CurrentClearDelay() + 1);
  if (!rigidbody) return;
  rigidbody->ApplyImpulse(force * (rigidbody->Mass() * 0.5f));
  rigidbody->ApplySpinImpulse(rigidbody->Mass() * torque);
}
