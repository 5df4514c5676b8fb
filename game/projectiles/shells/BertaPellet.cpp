/*
 * Gives a pellet a limited number of hits and a limited flight time, then slows it and fades it
 * out. SetBertaPelletData has to set the limits before the launch; afterwards damage requests,
 * frames and triggers lead to Expired, which returns the pellet at once or starts the fade. The
 * isExpired flag keeps a fade from being started twice and makes later damage requests yield 0.
 */
#include "game/projectiles/shells/BertaPellet.h"

#include "game/core/Tags.h"
#include "game/core/util/helper/Helper.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/graphics/renderers/TrailRenderer.h"
#include "runtime/physics/colliders/Collider.h"
#include "runtime/time/Time.h"

namespace Logic::Projectile {

void BertaPellet::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  PelletProjectile::InitProjectileInPool(projectileControll);
  trailRenderer = Get<TrailRenderer>();
}

void BertaPellet::SetBertaPelletData(int hitCount, float liveTime, float duration) {
  maxHitCount = hitCount;
  maxLiveTime = liveTime;
  fadeOutDuration = duration;
  isExpired = false;
  // A fade still running would overwrite the full opacity set next.
  fading.Stop();
  SetOpacity(1);
}

void BertaPellet::Shoot(Vector2 shootVelocity, bool isSpent) {
  PelletProjectile::Shoot(shootVelocity, isSpent);
  // This lets the pellet fly through what it hits instead of bouncing off.
  physicCollider->SetEnabled(false);
}

// The last hit still counts in full.
float BertaPellet::GetProjectileDefaultDamage() {
  if (isExpired) return 0;
  // Damage is taken before Expired cuts the speed, so the slowdown can't weaken the last hit.
  float damage = PelletProjectile::GetProjectileDefaultDamage();
  if (--maxHitCount <= 0) Expired(false);
  return damage;
}

void BertaPellet::OnFrame() {
  if (!isLaunched) return;
  maxLiveTime -= Time::frame;
  if (maxLiveTime <= 0) Expired(false);
}

void BertaPellet::OnTriggerEnter(Collider& other) {
  if (HasAnyTag(other.object, {Tags::Ground, Tags::Platform, Tags::ObstaclePart})) return Expired(true);
  if (other.object.HasTag(Tags::Projectile)) Expired(false);
}

void BertaPellet::Expired(bool force) {
  if (isExpired) return;
  isExpired = true;
  body->SetVelocity(body->Velocity() * 0.75f);
  PreviousFrameVelocity *= 0.75f;
  if (force || !object.IsActive()) return ReturnToPool();
  fading = StartRoutine(Expire());
}

Routine BertaPellet::Expire() {
  co_await Until([this] { return IsCanDetonate; });
  // With a duration of 0.25 and 0.1 left the opacity is 0.4. A duration of 0 skips the loop, so it
  // is never a divisor.
  for (float left = fadeOutDuration; left > 0; left -= Time::frame) {
    SetOpacity(left / fadeOutDuration);
    co_await NextFrame();
  }
  ReturnToPool();
}

void BertaPellet::SetOpacity(float opacity) {
  Helper::SetAlpha(*trailRenderer, opacity);
  spriteRenderer->color.a = opacity;
}

void BertaPellet::ReturnToPool() {
  fading.Stop();
  isExpired = false;
  PelletProjectile::ReturnToPool();
}

}  // namespace Logic::Projectile
