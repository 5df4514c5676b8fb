/*
 * Extends the frost charge with an optional detonation effect and a splash of snow on the screen.
 * SetDirtEffect decides whether a splash is due and how strong it is, GetPosForDirtEffect reserves
 * a place for it, and Splash sets up the pooled particles there. Spawning clears the
 * once-per-flight flag, and the return to the pool frees the reserved place.
 */
#include "game/projectiles/frost/SnowballProjectile.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/detonation/IProjectileDetonationEffect.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/level/night/DarkModeManager.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

namespace Logic::Projectile {

void SnowballProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  FrozenProjectile::InitProjectileInPool(projectileControll);
  // The component is optional, so its later uses check for null.
  detonationEffect = Get<Effects::IProjectileDetonationEffect>();
  if (detonationEffect) detonationEffect->Initialize(*this);
}

void SnowballProjectile::OnDetonated() {
  if (detonationEffect && object.IsActive()) detonationEffect->Detonate();
}

void SnowballProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  FrozenProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDirtEffectPlay = false;
  if (detonationEffect) detonationEffect->ResetEffect();
}

void SnowballProjectile::Shoot(Vector2 shootVelocity, bool isSpent) {
  FrozenProjectile::Shoot(shootVelocity, isSpent);
  // Shots of Player1 stay out of this list, which holds the enemy's projectiles in flight.
  if (Side() != GameSide::Player1) JoinFlyingProjectiles(InfoGameplayController::instance->enemysProjectiles);
}

void SnowballProjectile::ProjectileProjectileReaction(SceneObject& projectile) {
  FrozenProjectile::ProjectileProjectileReaction(projectile);
  SoundsManager::PlaySound("Snowball_hit");
}

void SnowballProjectile::HitInProjectile(Ref<BaseProjectile> projectile, bool isReactionWithProjectile) {
  FrozenProjectile::HitInProjectile(projectile, isReactionWithProjectile);
  if (projectile) SetDirtEffect(false);
}

void SnowballProjectile::ProjectileShieldReaction(Shield::ShieldBase& shield) {
  FrozenProjectile::ProjectileShieldReaction(shield);
  if (!IsCastleReflector(shield.shieldType)) return;
  // Sends the snowball level to the right: (-8, 5) becomes (8, 0). A static body is not given a
  // velocity.
  if (body->Kind() != BodyKind::Static) body->SetVelocity({std::fabs(body->Velocity().x), 0});
  ChangeLaunchedSide(shield.gameSide);
}

void SnowballProjectile::SetDirtEffect(bool isCatapultHit) {
  if (DarkModeManager::instance && DarkModeManager::instance->isDarkModeEnable) return;
  // The flag is set before the view and side are checked, so a call that fails those checks still
  // uses up this flight's splash. Dark mode returns earlier and leaves it unset.
  if (std::exchange(isDirtEffectPlay, true)) return;
  std::optional<SplashOnView> splash = SplashOnView::Of(transform.Position());
  if (!splash || Side() == GameSide::Player1) return;

  float spread = splash->strength * static_cast<float>(maxValueDirt - minValueDirt);
  // With the defaults and a strength of 0.5, the spread is 5, times 0.75 is 3.75, cut to 3, plus 2
  // makes 5 blots. A catapult hit takes the maximum of 12 instead.
  int blots = std::clamp(static_cast<int>(spread * dirtMultiplierEffect) + minValueDirt, 1, maxValueDirt);
  if (std::optional<Vector2> place = GetPosForDirtEffect(splash->distance))
    Splash(*place, isCatapultHit ? maxValueDirt : blots);
}

// The effect is pooled, so its radius is measured on the template.
void SnowballProjectile::Splash(Vector2 place, int blots) const {
  constexpr auto kind = EffectManager::EffectsType::SnowSplashes;
  auto systems = EffectManager::GetEffect(kind, place, GameConsts::durationSnowEffect, false)
                     ->GetAllBelow<ParticleSystem>(Inactive::Include);
  auto authored = EffectManager::GetEffectPrefab(kind)->GetAllBelow<ParticleSystem>(Inactive::Include);
  // Pairs the systems by index, so the pooled effect must have its systems in the same order as
  // its template.
  for (size_t i = 0; i < systems.size(); i++) {
    // An authored radius of 2 with a multiplier of 1.5 gives 3 at each use; scaling the pooled
    // value would give 4.5 the second time.
    systems[i]->shapeSize.x = authored[i]->shapeSize.x * multiplierShapeCircleRadius;
    if (!systems[i]->bursts.empty()) systems[i]->bursts.front().cycles = blots;
  }
}

std::optional<Vector2> SnowballProjectile::GetPosForDirtEffect(float distance) {
  Random& random = Random::Shared();
  // For a distance of 3, x falls between -6 and 6 and y is either 3 or -3. If no spot can be had
  // near it, the splash is left out.
  Vector2 wish{random.Range(-2 * distance, 2 * distance), random.Range(0, 2) == 0 ? distance : -distance};
  return positionGridPos.TakeNearest(wish);
}

void SnowballProjectile::ReturnToPool() {
  FrozenProjectile::ReturnToPool();
  positionGridPos.Free();
}

}  // namespace Logic::Projectile
