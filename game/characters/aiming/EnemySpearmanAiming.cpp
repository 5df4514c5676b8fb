/*
 * Takes a spearman through his throws. PrepareNextShoot waits, FindAngleAndPower picks the target
 * and Rotate leans him back, then LaunchSpear starts the clip. The clip calls LaunchSimpleSpear,
 * which throws a copy of the spear and goes back to PrepareNextShoot. The held spear is hidden
 * meanwhile and shown again later. Death and frost break the chain at several points, and UnFreeze
 * starts it anew.
 */
#include "game/characters/aiming/EnemySpearmanAiming.h"

#include "game/characters/aiming/Single_Spearman.h"
#include "game/combat/part/SpearPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/CoroutineExtensions.h"
#include "runtime/animation/AnimationClip.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"

namespace Logic::Character {

void EnemySpearmanAiming::InitializeControl(CharacterBase& character) {
  characterControl = character;
  angle = 0;
}

void EnemySpearmanAiming::PrepareNextShoot() {
  if (characterControl->IsPlayingForcedAnim()) return;
  // The first throw comes almost at once; the random pause applies after LaunchSpear has run.
  time_between_shots = isAlreadyShooted ? PauseBeforeShot(Random::Shared().Range(minShotDelay, maxShotDelay)) : 0.01f;
  // UnFreeze and LaunchSimpleSpear both lead here, so a waiting aim is dropped lest two throws run
  // side by side.
  delaying.Stop();
  delaying = InvokeDelayed(this, time_between_shots, [this] { FindAngleAndPower(); });
}

void EnemySpearmanAiming::FindAngleAndPower() {
  if (characterControl->IsKilled()) return;
  if (!characterControl->IsFrozen()) spear->SetActive(true);
  // Kept before DrawAngle replaces it, because Rotate leans from the old angle to the new.
  previousAngle = angle;
  std::optional<Vector2> target = PickPlayerTarget();
  if (!target) return;
  SetLine(Vector2(transform.Position()) + Vector2{0, 5}, *target);
  angle = DrawAngle();
  SolveWhereReachable();
  startTime = Time::game;
  StartRoutine(Rotate());
}

Routine EnemySpearmanAiming::UntilFree() {
  co_await While([this] { return characterControl->IsFrozen() || characterControl->IsPlayingForcedAnim(); });
}

Routine EnemySpearmanAiming::Rotate() {
  co_await UntilFree();
  spear->SetActive(true);
  if (is_Dead || is_frozen) co_return;
  for (float share = 0; share <= 1;) {
    co_await UntilFree();
    // The lean takes 0.3 seconds: from -10 to 20 degrees, he stands at 5 after 0.15. The last pass
    // has a share above 1, which Clamp01 turns into the full angle.
    share = static_cast<float>(Time::game - startTime) / 0.3f;
    RotateHandsAndBow(previousAngle + (angle - previousAngle) * Clamp01(share));
    co_await NextFrame();
  }
  co_await UntilFree();
  co_await Seconds(0.3f);
  co_await UntilFree();  // a dance would swallow the trigger, and he would never throw again
  LaunchSpear();
}

void EnemySpearmanAiming::RotateHandsAndBow(float bodyAngle) {
  if (is_Dead || is_frozen) return;
  // The head follows the final aim from the first frame, while the body gets the gradual
  // bodyAngle.
  head->SetAngle(std::fabs(angle) < 25 ? angle : angle > 25 ? 25 : -25);
  body->SetAngle(bodyAngle);
}

void EnemySpearmanAiming::LaunchSpear() {
  if (is_Dead || is_frozen) return;
  anim->Trigger("throw_spear");
  isAlreadyShooted = true;
  pauseBegan = 0;
}

void EnemySpearmanAiming::LaunchSimpleSpear() {
  if (is_Dead || is_frozen) return;
  // Has to come first, as it makes the spearInstance that the lines below prepare and throw.
  TakeSpearFromHand();
  power += GetPowerOffset();
  for (const Ref<IInitializator>& initializator : GetAll<IInitializator>()) initializator->Init(spearInstance->object);
  // A power of 38 with an error of 2 makes 40, and so a launch strength of 78.
  spearInstance->Shoot(::Direction(angle) * (195 * power / 100), true);
  PrepareNextShoot();
  // For a clip of one second, the new spear appears in his hand after 0.9.
  InvokeDelayed(this, spear_throw_anim->length - 0.1f, [this] { ShowSpear(); });
}

void EnemySpearmanAiming::TakeSpearFromHand() {
  spear->SetActive(false);
  spearInstance =
      Copy(bullet, spear->transform.Position(), rotate_point->Rotation())->Get<Projectile::BaseProjectile>();
  spearInstance->InitProjectileInPool(nullptr);
  DressSpear(spearInstance->object);
  spearInstance->SpawnProjectileAtCatapult(characterControl->GameSide(), spear->transform, 1);
  spearInstance->transform.SetLocalScale({-1, 1, 0});
}

void EnemySpearmanAiming::DressSpear(SceneObject& which) const {
  // The cast is to a reference, so any other kind of character here throws std::bad_cast. Without
  // a weapon sprite the spear keeps its own.
  if (Ref<Sprite> sprite = dynamic_cast<Single_Spearman&>(*characterControl).GetWeaponSprite())
    which.Get<SpriteRenderer>()->sprite = sprite;
}

float EnemySpearmanAiming::GetPowerOffset() const {
  Random& random = Random::Shared();
  if (isStupid) return random.Value() > 0.5f ? random.Range(-7.0f, -4.0f) : random.Range(3.0f, 6.0f);
  float delay = time_between_shots;
  // The longer he waited, the truer he throws: a delay of 0.01 gives up to 3 either way, 0.8 gives
  // 2.5, 1.2 gives 1.5 and 2 gives 1.
  float most = delay <= 0.5f ? 3 : delay <= 1 ? 2.5f : delay <= 1.5f ? 1.5f : 1;
  return random.Range(-most, most);
}

void EnemySpearmanAiming::PlaySoundShoot() { SoundsManager::PlaySound("SpearmanFire"); }

void EnemySpearmanAiming::ShowSpear() {
  // If he cannot take a spear now, the wish is remembered and UnFreeze tries again.
  show_spear_after_freeze = characterControl->IsFrozen() || characterControl->IsPlayingForcedAnim();
  if (!show_spear_after_freeze) spear->SetActive(true);
}

// A shot knocks the spear out of his hand.
void EnemySpearmanAiming::OnFrame() {
  Ref<SpearPart> held = spear ? spear->Get<SpearPart>() : nullptr;
  // The exchange clears the mark as it reads it, so one hit drops one spear and not one in every
  // frame.
  if (!held || !std::exchange(held->isCollisionWithProjectile, false) || !characterControl) return;
  TakeSpearFromHand();
  spearInstance->followTrajectory = false;
  spearInstance->Shoot({0, -1}, true);
  Destroy(spearInstance->object, 6);
}

void EnemySpearmanAiming::Freeze() {
  is_frozen = true;
  anim->speed = 0;
}

void EnemySpearmanAiming::UnFreeze() {
  is_frozen = false;
  anim->speed = 1;
  // Rotate and LaunchSpear give up while is_frozen is set, so the cycle has to be started again
  // here.
  PrepareNextShoot();
  if (show_spear_after_freeze) ShowSpear();
}

void EnemySpearmanAiming::KillEnemy() {
  is_Dead = true;
  delaying.Stop();
  InvokeDelayed(this, Random::Shared().Range(0.1f, 0.3f), [this] { ReleaseSpearAfterDeath(); });
}

void EnemySpearmanAiming::ReleaseSpearAfterDeath() {
  if (!spear) return;
  spear->transform.SetParent(nullptr);
  DressSpear(*spear);
  spear->Get<::Body>()->SetKind(BodyKind::Dynamic);
  // The falling spear takes over the speed of the forearm, so it leaves the hand without a jerk.
  spear->Get<::Body>()->SetVelocity(r_arm_part->Get<::Body>()->Velocity());
  Destroy(spear, 6);
}

}  // namespace Logic::Character
