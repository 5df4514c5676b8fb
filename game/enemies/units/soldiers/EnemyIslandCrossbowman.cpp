/*
 * Fills in the marksman's cycle for a crossbow, whose shot waits until the turn towards the target
 * is over. Freezing the crossbow pauses that turn together with the soldier's animator, and
 * thawing resumes both. The turn belongs to the base, which starts it anew for each shot.
 */
#include "game/core/sound/SoundsManager.h"
#include "game/enemies/units/soldiers/EnemyIslandMarksman.h"
#include "runtime/animation/Animator.h"

// A marksman who shoots one bolt at a time.
class EnemyIslandCrossbowman : public Logic::Weapon::EnemyIslandMarksman {
 public:
  Ref<WeaponPart> crossbow;
  Ref<Transform> projectilePosition;
  FIELDS(EnemyIslandCrossbowman, EnemyIslandMarksman, crossbow, projectilePosition)

  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  void OnDisabled() override;

 protected:
  WeaponPart& Firearm() const override { return *crossbow; }
  float AimCorrection() const override { return -3; }
  bool IsAimSettled() const override { return !rotateTween.IsPlaying(); }
  void Fire() override {
    FireFrom(projectilePosition);
    SoundsManager::PlaySound("BowShoot");
  }
};

void EnemyIslandCrossbowman::OnPartFrozen(WeaponPart&) {
  if (!crossbow->IsFrozen() || !rotateTween.IsPlaying()) return;
  rotateTween.Pause();
  SoldiersAnimator().SetEnabled(false);
}

void EnemyIslandCrossbowman::OnPartUnFrozen(WeaponPart&) {
  // A turn that is finished or killed has nothing to resume, so the animator isn't touched either.
  if (isDestroyed || crossbow->IsFrozen() || !rotateTween.IsActive() || rotateTween.IsComplete()) return;
  rotateTween.Play();
  SoldiersAnimator().SetEnabled(true);
}

void EnemyIslandCrossbowman::OnDisabled() {
  EnemyIslandMarksman::OnDisabled();
  // Leaves an empty handle too, so a later thaw can't resume the old turn.
  std::exchange(rotateTween, {}).Kill();
}
