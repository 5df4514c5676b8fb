/*
 * Moves an emitter between its projectile and the open scene. Binding comes first and notes where
 * the emitter sits. Leaving it behind starts a timer that brings it back to that spot, ready to
 * emit again.
 */
#include "game/projectiles/common/OwnTrail.h"

#include "game/combat/effects/ParticleEmitControl.h"

namespace Logic::Projectile {

void OwnTrail::Bind(Ref<ParticleEmitControl> emitControl, Transform& projectile) {
  emitter = emitControl;
  owner = projectile;
  if (emitter) initialEmitPosition = emitter->transform.LocalPosition();
}

void OwnTrail::Detach() {
  if (!emitter) return;
  emitter->transform.SetParent(nullptr);
  emitter->DisableEmittion(false);
}

void OwnTrail::LeaveBehind() {
  Detach();
  // A second call restarts the wait, so no more than one recall is pending.
  recall.Kill();
  recall = CallAfter(1.5f, Clock::Real, owner, [this] { Recall(); });
}

void OwnTrail::Recall() {
  // A recall made early cancels the timed one, which would otherwise pull the emitter home again
  // during the next flight.
  recall.Kill();
  if (!emitter || !owner) return;
  emitter->object.SetActive(false);  // or it would draw its way home
  emitter->transform.SetParent(owner);
  emitter->transform.SetLocalPosition(initialEmitPosition);
  emitter->transform.SetLocalAngle(0);
  emitter->ResetScale();
  emitter->EnableEmittion(false);
  emitter->object.SetActive(true);
}

void OwnTrail::OnProjectileDestroyed() {
  recall.Kill();
  if (emitter) emitter->OnParentObjectDestroy();
}

}  // namespace Logic::Projectile
