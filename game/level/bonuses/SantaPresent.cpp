/*
 * Runs a thrown present from its drop to one of two ends: shot, it gives a weighted random boon;
 * left on the ground until its timer ends, a weighted random nuisance. Each end deactivates the
 * object before giving its effect, and that inactive state turns away later contacts. Initialize
 * makes the one rocket that the present keeps, and Spawn puts the present back into play, so one
 * instance serves many throws. Either end may launch that same rocket, set up for the side it
 * fights on.
 */
#include "game/level/bonuses/SantaPresent.h"

#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectManager.h"
#include "game/core/Tags.h"
#include "game/core/events/EventManager.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/sound/SoundsManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/tuning/GameConsts.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/spawners/UniversalWeaponSpawnUnit.h"
#include "game/level/statistics/LevelGold.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/player/tower/Tower.h"
#include "game/projectiles/rockets/SelfDirectedRocketProjectile.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"
#include "runtime/math/Random.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/Contact.h"

namespace Logic::Additional {

// Turns either table of effects into plain weights. A row's position becomes the index that the
// callers cast to an effect, and effectType is not read: whatever stands at position 2 of the
// positive table is drawn as HealTower.
template <class Rows>
static std::vector<int> WeightsOf(const Rows& rows) {
  std::vector<int> weights;
  for (const auto& row : rows) weights.push_back(row.probability);
  return weights;
}

void SantaPresent::Initialize(Ref<Global::LevelProjectileControll> projectileControll) {
  object.SetActive(false);
  spawnedProjectile = Copy(rocketTemplate, transform)->Get<Projectile::SelfDirectedRocketProjectile>();
  spawnedProjectile->InitProjectileInPool(projectileControll);
  spawnedProjectile->object.SetActive(false);
  // Kept because a launch for the player overwrites the speed on this same rocket with 55;
  // LaunchRocket puts this value back for the other side.
  rocketSpeed = spawnedProjectile->flyInPlayerSpeed;
  Helper::CreateScreenGrid();
}

void SantaPresent::Spawn(Vector3 position) {
  Body& body = *Get<Body>();
  // A present may be thrown again while it still moves or counts down. The old motion and the old
  // timer must go first, or that timer would set off the new throw early.
  body.Stop();
  explosionTimer.Stop();
  transform.SetPosition(position);
  object.SetActive(true);
  // Only a sideways push: the default bounds of -100 and -200 send it to the left.
  body.ApplyImpulse({Random::Shared().Range(dropForce.at(0), dropForce.at(1)), 0});
  body.ApplySpinImpulse(Random::Shared().Range(dropAngularForce.at(0), dropAngularForce.at(1)));
  // The animation stands still until ExplodeSoon sets its speed to 1, so movement marks a running
  // countdown.
  Get<Animator>()->speed = 0;
}

void SantaPresent::OnContactEnter(const Contact& contact) {
  if (!contact.object || !object.IsActive()) return;
  if (contact.object->HasTag(Tags::Projectile)) return OnPlayerHitToPresent();
  bool hasLanded = contact.object->HasTag(Tags::Ground) || contact.object->HasTag(Tags::GroundDefence);
  // A bouncing present touches the ground several times. Only the first touch starts the
  // countdown; later ones neither restart nor double it.
  if (hasLanded && !explosionTimer.IsRunning()) explosionTimer = StartRoutine(ExplodeSoon());
}

Routine SantaPresent::ExplodeSoon() {
  constexpr float warning = 1.5f;
  Get<Animator>()->speed = 1;
  // With timeToExplode at 3, the sound starts 1.5 seconds after landing and the burst follows 1.5
  // seconds later.
  co_await Seconds(timeToExplode - warning);
  SoundsManager::PlaySound("SantaPresent_Explode", {.maxAmountOnScene = 2});
  co_await Seconds(warning);
  EffectManager::PlayEffect(EffectManager::EffectsType::PresentExplode, transform.Position(), 1.0f);
  object.SetActive(false);
  GiveNuisance();
}

// A shot is told of twice, by its contact and by its detector: only the first finds the present.
void SantaPresent::OnPlayerHitToPresent() {
  if (!object.IsActive()) return;
  EffectManager::PlayEffect(EffectManager::EffectsType::PresentExplode, transform.Position(), 2.0f);
  explosionTimer.Stop();
  // A shot in the last 1.5 seconds of the countdown finds this sound already started.
  SoundsManager::StopSound("SantaPresent_Explode");
  object.SetActive(false);
  GiveBoon();
}

void SantaPresent::GiveBoon() {
  switch (static_cast<PositiveEffects>(Helper::GetRandomWeightedIndex(WeightsOf(positiveEffectProbabilities)))) {
    case PositiveEffects::Money: return LevelGold::PayForKill(amountOfMoney);
    case PositiveEffects::Rocket: return LaunchRocket(true);
    case PositiveEffects::HealTower: return Heal();
    case PositiveEffects::ProtectionTower: return Protect();
  }
}

void SantaPresent::Heal() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  EventManager::RepairTowerPart(static_cast<float>(amountPercentForHealTower));
  EventManager::RepairDestroyedTowerPart(amountPercentForHealTowerDestroyedPart);
  // The tower's events above take whole percents, while the parts need a fraction. Each part gains
  // a share of its own maximum: at 20 percent, a maximum of 500 adds 100.
  float share = static_cast<float>(amountPercentForHealPlayer) / 100;
  if (level.playerWeaponController)
    for (const Ref<WeaponPart>& part : level.playerWeaponController->weapon->weaponParts)
      part->SetHealth(part->GetHealth() + part->GetMaxHealthWithMultiplier() * share);
  EffectManager::PlayEffect(EffectManager::EffectsType::TowerHeal, {level.HorizontalExtendLeft() + 6.6f, 24.1f}, 2.5f);
}

// The level runs the routines, for the present is gone by then.
void SantaPresent::Protect() {
  InfoGameplayController& level = *InfoGameplayController::instance;
  Ref<PlayerWeaponController> player = level.playerWeaponController;
  if (!player) return;
  // The weapon gets its protection even when there is no tower; both use the same multiplier and
  // time.
  level.StartRoutine(player->weapon->EnableDamageMultiplier(playerProtectionDamageMultiplier, playerProtectionTime));
  if (Ref<Towers::Tower> tower = player->GetTower())
    level.StartRoutine(tower->EnableDamageMultiplier(playerProtectionDamageMultiplier, playerProtectionTime));
}

void SantaPresent::GiveNuisance() {
  std::vector<int> weights = WeightsOf(negativeEffectProbabilities);
  auto spawner = universalWeaponSpawnUnit;
  // A unit that cannot be spawned gets weight 0, which leaves the draw to the others: 1, 1, 1
  // becomes 1, 0, 1, so rocket and snow share it equally. Only the local copy changes, so the unit
  // counts again next time.
  if (!spawner || spawner->IsDestroyed() || !spawner->CanSpawn())
    weights.at(static_cast<size_t>(NegativeEffects::Unit)) = 0;
  switch (static_cast<NegativeEffects>(Helper::GetRandomWeightedIndex(weights))) {
    case NegativeEffects::Rocket: return LaunchRocket(false);
    case NegativeEffects::Unit: spawner->spawnPoint = transform; return spawner->Shoot();
    case NegativeEffects::DirtSplash: return SplashSnow();
  }
}

void SantaPresent::SplashSnow() {
  const std::vector<Vector2>& grid = InfoGameplayController::instance->gridPositionDirtEffect;
  Vector2 place = grid.at(Random::Shared().Range(0, static_cast<int>(grid.size())));
  auto snow =
      EffectManager::GetEffect(EffectManager::EffectsType::SnowSplashes, place, GameConsts::durationDirtEffect, false);
  // Inactive emitters are included, and those without bursts are passed over, since front needs a
  // list that is not empty.
  for (const Ref<ParticleSystem>& blots : snow->GetAllBelow<ParticleSystem>(Inactive::Include))
    if (!blots->bursts.empty()) blots->bursts.front().cycles = 3;
}

// One rocket serves each launch, so its path, speed and side are set afresh. The player's rocket
// gets a path of two points, its start and a far aim; the other side's keeps an empty path.
void SantaPresent::LaunchRocket(bool isPlayers) {
  Projectile::SelfDirectedRocketProjectile& rocket = *spawnedProjectile;
  GameSide side = isPlayers ? GameSide::Player1 : GameSide::AI;
  rocket.SpawnProjectileAtCatapult(side, transform, rocketScaleFactor);
  // The present is inactive by now and would hide a rocket still below it.
  rocket.transform.SetParent(nullptr);
  Vector3 start = transform.Position() + Vector3{0, 3, 0};
  rocket.transform.SetPosition(start);
  rocket.transform.SetAngle(90 - rocket.followRotation);
  rocket.object.SetActive(true);
  rocket.movingPath.clear();
  rocket.flyInPlayerSpeed = isPlayers ? 55 : rocketSpeed;
  rocket.ChangeLaunchedSide(side);
  if (isPlayers) {
    rocket.movingPath = {start, AimAtAnEnemy(start)};
    rocket.delayToFlyInPlayer = 0.01f;
    for (const auto& change : playersRocketDamage) rocket.ContactsDetector->damagesData->OverrideData(change);
    rocket.SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
  }
  rocket.Shoot(rocketJumpVelocity, false);
}

// Far beyond one who is in view, if there is such a one.
Vector3 SantaPresent::AimAtAnEnemy(Vector3 from) {
  // Makes up to 50 random draws and stops at the first enemy within the view's width. If none is
  // found there, the last enemy drawn still serves as the aim. With no enemies, or only empty
  // references drawn, the result is a random point at height 135.
  InfoGameplayController& level = *InfoGameplayController::instance;
  std::optional<Vector2> aim;
  for (int tries = 0; tries < 50 && !level.enemys.empty(); tries++) {
    Ref<EnemyWeaponController> enemy = level.enemys[Random::Shared().Range(0, static_cast<int>(level.enemys.size()))];
    if (!enemy) continue;
    const auto& parts = enemy->weapon->weaponParts;
    aim = (parts.empty() ? enemy->weapon->transform : parts.front()->transform).Position();
    if (aim->x > level.HorizontalExtendLeft() && aim->x < level.HorizontalExtendRight()) break;
  }
  if (!aim) return {static_cast<float>(Random::Shared().Range(-20, 20)), 135, 0};
  // The result lies 150 from the start on the line through the enemy: from (0, 0) with an enemy at
  // (30, 40), the direction is (0.6, 0.8) and the point (90, 120).
  return Vector2(from) + (*aim - Vector2(from)).Normalized() * 150;
}

// A launched rocket no longer hangs below the present and would outlive it, so it is destroyed by
// hand after its events are removed. If Initialize never ran, there is nothing to do.
void SantaPresent::OnDestroyed() {
  if (!spawnedProjectile) return;
  spawnedProjectile->RemoveEvents();
  Destroy(Ref<SceneObject>(spawnedProjectile->object));
}

}  // namespace Logic::Additional
