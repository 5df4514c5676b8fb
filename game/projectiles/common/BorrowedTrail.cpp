/*
 * Lends a pooled effect to a projectile by making it a child, and hands it back later. As the pool
 * may reclaim the effect on its own, the parent is checked before the effect is touched again.
 */
#include "game/projectiles/common/BorrowedTrail.h"

#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/pools/ObjectPools.h"

namespace Logic::Projectile {

void BorrowedTrail::Attach(Ref<SceneObject> trail, Transform& projectile, Ref<Transform> place) {
  // Lets go of an earlier trail first, or it would stay on its old carrier with nothing left to
  // release it.
  Release();
  effect = trail;
  carrier = projectile;
  effect->transform.SetParent(projectile);
  effect->transform.SetPosition(place ? place->Position() : projectile.Position());
}

// After a long flight it is back in its pool, or already behind another projectile.
bool BorrowedTrail::IsAttached() const { return effect && carrier && effect->transform.Parent() == carrier; }

void BorrowedTrail::Launch(GameSide side) {
  if (!IsAttached()) return;
  if (Ref<ParticleEmitControl> emitter = effect->Get<ParticleEmitControl>()) emitter->InitializeParticle(side);
  ObjectPools::ReturnDelayed(effect, seconds);
}

void BorrowedTrail::Release() {
  if (IsAttached()) {
    if (Ref<ParticleEmitControl> emitter = effect->Get<ParticleEmitControl>()) emitter->DisableEmittion(false);
    // Off the projectile, so that it doesn't move or vanish with it while its last particles fade.
    effect->transform.SetParent(nullptr);
    ObjectPools::ReturnDelayed(effect, seconds);  // in case it was never launched
  }
  effect = nullptr;
}

void BorrowedTrail::GiveBack() {
  if (IsAttached()) ObjectPools::Return(effect);
  effect = nullptr;
}

}  // namespace Logic::Projectile
