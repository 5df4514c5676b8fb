#include "game/enemies/units/soldiers/EnemyIslandCrossbowman.h"

#include "runtime/animation/Animator.h"

void EnemyIslandCrossbowman::OnPartFrozen(WeaponPart&) {
  if (!crossbow->IsFrozen() || !rotateTween.IsPlaying()) return;
  rotateTween.Pause();
  SoldiersAnimator().SetEnabled(false);
}

void EnemyIslandCrossbowman::OnPartUnFrozen(WeaponPart&) {
  if (isDestroyed || crossbow->IsFrozen() || !rotateTween.IsActive() || rotateTween.IsComplete()) return;
  rotateTween.Play();
  SoldiersAnimator().SetEnabled(true);
}

void EnemyIslandCrossbowman::OnDisabled() {
  EnemyIslandMarksman::OnDisabled();
  std::exchange(rotateTween, {}).Kill();
}
