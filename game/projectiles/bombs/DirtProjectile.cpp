/*
 * Flies a clod that breaks on things of the other side, is swallowed by some shields and can
 * splash blots over the view. isDetonated ends the flight, whether by breaking or by a shield,
 * while isDirtEffectPlay separately limits the splash to one a flight; both are cleared at spawn,
 * not on return. A broken clod waits out the blots' duration before ReturnToPool frees their place
 * on the screen.
 */
#include "game/projectiles/bombs/DirtProjectile.h"

#include "game/abilities/shields/ShieldBase.h"
#include "game/abilities/shields/ShieldType.h"
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/core/Tags.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/tuning/GameConsts.h"
#include "game/projectiles/common/Habits.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Effectors.h"
#include "runtime/physics/colliders/Collider.h"

namespace Logic::Projectile {

void DirtProjectile::InitProjectileInPool(Ref<Global::LevelProjectileControll> projectileControll) {
  BaseProjectile::InitProjectileInPool(projectileControll);
  pointEffector = FindPush(*this);
  isDetonated = false;
  Disarm();
  trail.Bind(emitControl, transform);
}

void DirtProjectile::Disarm() {
  pointEffector->SetEnabled(false);
  triggerCollider->SetEnabled(false);
}

void DirtProjectile::SpawnProjectileAtCatapult(GameSide side, Ref<Transform> spawnPosition, float scaleFactor) {
  BaseProjectile::SpawnProjectileAtCatapult(side, spawnPosition, scaleFactor);
  isDetonated = isDirtEffectPlay = false;
  spriteRenderer->SetEnabled(true);
  smallTriggerCollider->SetEnabled(true);
  trail.Recall();
  if (emitControl) emitControl->InitializeParticle(side);
}

void DirtProjectile::OnContactEnter(const Contact& contact) {
  if (isDetonated || !contact.object) return;
  // Shields are tested before sides here, so a shield of its own side can swallow it too; in
  // OnTriggerEnter the side test comes first.
  if (contact.object->HasTag(Tags::Shield)) return MeetShield(*contact.object);
  if (!IsOfSameSide(*this, *contact.object)) DetonateBomb();
}

void DirtProjectile::OnTriggerEnter(Collider& other) {
  if (isDetonated || isDirtEffectPlay || IsOfSameSide(*this, other.object)) return;
  if (other.object.HasTag(Tags::Shield)) return MeetShield(other.object);
  if (HasAnyTag(other.object, {Tags::BonusBird, Tags::CatapultPart, Tags::Ground, Tags::Projectile, Tags::AllyWeapon}))
    DetonateBomb();
}

void DirtProjectile::MeetShield(const SceneObject& met) {
  using enum ShieldType;
  constexpr ShieldType swallowing[] = {DestroyerFull, DestroyerSpin, DestroyerSpoon, DestroyerFullRecharge};
  Ref<Shield::ShieldBase> shield = met.Get<Shield::ShieldBase>();
  if (!shield || std::ranges::count(swallowing, shield->shieldType) == 0) return;
  // Marks the clod as spent before the return, so that a further contact in the same step can't
  // break it.
  isDetonated = true;
  ReturnToPool();
}

// It stays out of its pool for as long as its blots show, and so keeps their place.
void DirtProjectile::DetonateBomb() {
  // The exchange runs only when IsCanDetonate holds, so a refused call leaves the flag unset and a
  // later one can still break the clod.
  if (!IsCanDetonate || std::exchange(isDetonated, true)) return;
  StandStill(*this);
  spriteRenderer->SetEnabled(false);
  triggerCollider->SetEnabled(true);
  if (!object.IsActive()) return;
  pointEffector->SetEnabled(true);
  ContactsDetector->DetectObjectsInRadius(transform.Position(), splashLayers);
  trail.LeaveBehind();
  triggerCollider->SetEnabled(false);
  smallTriggerCollider->SetEnabled(false);
  // The same constant times the blot effect in SetDirtEffect; with one changed alone, the place
  // would be freed too early or held too long.
  ReturnToPool(GameConsts::durationDirtEffect);
}

void DirtProjectile::SetDirtEffect(bool isCatapultHit) {
  using enum EffectManager::EffectsType;
  Ref<InfoGameplayController> level = InfoGameplayController::instance;
  if (!level || isDirtEffectPlay || level->playerCharacters.empty() || !level->playerCharacters.front()) return;
  Vector2 burst = transform.Position();
  EffectManager::PlayEffect(DirtExplosion, burst, 3.0f);
  SoundsManager::PlaySound("DirtHit");
  // Set before the tests below, so a clod whose burst yields no blots still won't play a second
  // burst.
  isDirtEffectPlay = true;

  std::optional<SplashOnView> splash = SplashOnView::Of(burst);
  if (!splash || Side() == GameSide::Player1) return;
  std::optional<Vector2> place = GetPosForDirtEffect(splash->distance);
  if (!place) return;
  float spread = splash->strength * static_cast<float>(maxValueDirt - minValueDirt);
  // With the defaults 12, 2 and 0.75, a strength of 0.5 gives 10 * 0.5 * 0.75 = 3.75, cut to 3,
  // plus 2, so 5 blots; a strength of 1 gives 9, and a catapult hit gives the full 12.
  int blots = isCatapultHit ? maxValueDirt : static_cast<int>(spread * dirtMultiplierEffect) + minValueDirt;
  Ref<SceneObject> effect = EffectManager::GetEffect(DirtSplashes, *place, GameConsts::durationDirtEffect, false);
  effect->Get<ParticleSystem>()->bursts.front().cycles = blots;
}

std::optional<Vector2> DirtProjectile::GetPosForDirtEffect(float distance) {
  Random& random = Random::Shared();
  // Asks for a point on the upper or lower edge of a square around the centre: for a distance of
  // 3, x lies between -3 and 3 and y is 3 or -3. An empty answer means no blots.
  return positionGridPos.TakeNearest(
      {random.Range(-distance, distance), random.Range(0, 2) == 0 ? distance : -distance});
}

void DirtProjectile::ScaleMotion(float factor) {
  BaseProjectile::ScaleMotion(factor);
  ScalePush(*pointEffector, factor);
}

void DirtProjectile::ReturnToPool() {
  positionGridPos.Free();
  trail.LeaveBehind();
  BaseProjectile::ReturnToPool();
  Disarm();
}

void DirtProjectile::OnDestroyed() {
  BaseProjectile::OnDestroyed();
  trail.OnProjectileDestroyed();
}

}  // namespace Logic::Projectile
