/*
 * Aims and fires a tower cannon in one endless routine. Each round waits for input, thaw and
 * enemies, plans an angle and a power, turns the barrel, fires the volley and rests. Planning and
 * firing are virtual, so a derived weapon can replace them and keep the loop. The rounds share
 * targetSelected, which tells planning whether its point is real, and afterwards tells the loop
 * whether there is a shot to fire.
 */
#include "game/player/tower/weapons/CannonAimingT.h"

#include "game/characters/CharacterBase.h"
#include "game/characters/CharacterPart.h"
#include "game/combat/effects/EffectManager.h"
#include "game/combat/effects/ParticleEmitControl.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/enemies/bosses/stages/BossFiveStages.h"
#include "game/enemies/bosses/stages/BossStage.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"

namespace Logic::Towers {

namespace {

std::optional<Vector3> AnyPointOn(Logic::Weapon::WeaponGeneric& enemy) {
  // A boss with stages is aimed at by its first stage, before any parts or crew are considered.
  if (auto* boss = dynamic_cast<Logic::Weapon::BossFiveStages*>(&enemy); boss && !boss->bossStagesList.empty())
    return boss->bossStagesList.front()->transform.Position();
  // Crew are considered only when no part is picked. A destroyed pick gives no point and is not
  // replaced, which leads to a random shot.
  if (Ref<WeaponPart> part = Gunnery::AnyOf(enemy.weaponParts))
    return part->IsDestroyed() ? std::nullopt : std::optional(part->transform.Position());
  Ref<Character::CharacterBase> member = Gunnery::AnyOf(Gunnery::CrewOf(enemy));
  if (!member || member->IsKilled()) return {};
  return member->partList.at(0)->transform.Position();
}

}  // namespace

void CannonAimingT::InitializeControl(TowerWeapon& weapon) {
  cooldownMultipliers.Clear();
  towerControl = weapon;
  isAlive = true;
  targetSelected = false;
  // Needed before the loop starts, since Thawed asks this part whether it is frozen.
  cannonPart = cannonLauncher->Get<TowerWeaponPart>();
  PrepareNextShoot();
}

void CannonAimingT::PrepareNextShoot() {
  // A second call must not start another loop beside the running one.
  if (shooting.IsRunning()) return;
  // The next plan copies this into previousAngle, so the first turn starts from 0.
  angle = 0;
  shooting = StartRoutine(KeepShooting());
}

// The loop ends at once: after a quick repair it would else run beside the new one.
void CannonAimingT::StopShooting() {
  isAlive = false;
  shooting.Stop();
}

Routine CannonAimingT::Thawed() {
  co_await While([this] { return cannonPart->IsFrozen(); });
}

// Pauses are multiplied by the time scale, so that slow motion does not lengthen them.
Routine CannonAimingT::KeepShooting() {
  Random& chance = Random::Shared();
  co_await Seconds(0.2f);
  co_await Thawed();
  co_await Seconds(0.2f);
  while (isAlive) {
    co_await Until(&Gunnery::IsInputActive);
    co_await Thawed();
    co_await Seconds(0.5f * Time::scale);
    co_await Until(&Gunnery::HasEnemies);
    // FindAngleAndPower may return early without touching the flag, and a value left from the last
    // round would then fire the old plan again.
    targetSelected = false;
    FindAngleAndPower();
    if (!targetSelected) {
      co_await Seconds(chance.Range(0.5f, 1.5f) * Time::scale);
      continue;
    }
    co_await Thawed();
    co_await Seconds(0.05f * Time::scale);
    co_await TurnBarrel();
    co_await Thawed();
    co_await Seconds(chance.Range(0.1f, 0.5f) * Time::scale);
    for (int shot = 0; shot < shootAmount; shot++) {
      co_await Thawed();
      co_await Seconds(0.01f);
      Shoot();
      co_await RealSeconds(delayBetweenShoots);
    }
    // A drawn delay of 2 at time scale 0.5 with a multiplier of 1.5 makes 1.5 game seconds, which
    // last 3 real ones.
    co_await Seconds(chance.Range(minShootDelay, maxShootDelay) * Time::scale * cooldownMultipliers.Multiplier());
  }
}

Routine CannonAimingT::TurnBarrel() {
  double start = Time::game;
  for (float share = 0; share <= 1;) {
    // The share grows by 2 for each game second, so the turn takes about half a second. The check
    // comes after the step, so the last one reaches the end or slightly passes it.
    share = static_cast<float>(Time::game - start) * 2;
    cannonLauncher->transform.SetAngle(Lerp(previousAngle, angle, SlowMotion::Pace() * share));
    co_await NextFrame();
  }
}

void CannonAimingT::FindAngleAndPower() {
  if (!isAlive || towerControl->IsKilled()) return;
  Ref<Logic::Weapon::WeaponGeneric> enemy = Gunnery::AnyEnemy();
  if (!enemy) return;
  std::optional<Vector3> target = AnyPointOn(*enemy);
  targetSelected = target.has_value();
  // Without a point the zero vector is never aimed at, because targetSelected is false and the
  // shot is drawn at random.
  CalculateShootPower(target.value_or(Vector3{}));
}

void CannonAimingT::CalculateShootPower(Vector3 target) {
  Random& chance = Random::Shared();
  previousAngle = angle;
  // Reads whether there was a point and marks the shot as planned in one step. The loop would
  // otherwise skip the random shot.
  if (!std::exchange(targetSelected, true)) {
    angle = chance.Range(minAimingAngle, maxAimingAngle);
    shootPower = chance.Range(minShootPower, maxShootPower);
    return;
  }
  Vector2 barrel = cannonLauncher->transform.Position();
  // The limit is turned from impulse into speed: with the defaults, 350 / 12 is about 29.2.
  angle = Gunnery::LobAngle(barrel, target, maxShootPower / shoowForceMultiplier);
  shootPower = std::min(shoowForceMultiplier * Gunnery::LaunchSpeed(barrel, target, angle), maxShootPower);
  // A miss only weakens the shot, so it falls short: 300 becomes something between 200 and about
  // 231.
  if (chance.Chance(missChance)) shootPower /= chance.Range(1.3f, 1.5f);
}

void CannonAimingT::Shoot() {
  using Effect = EffectManager::EffectsType;
  // Checked again for each shot, as the weapon may have stopped or input may have closed during
  // the waits of the volley.
  if (!isAlive || !Gunnery::IsInputActive()) return;
  Ref<Projectile::BaseProjectile> projectile = Gunnery::TakeProjectile(*towerControl);
  if (!projectile) return;
  auto& flying = InfoGameplayController::instance->playerProjectiles;
  int launcher = Global::DataManager::instance->GetSelectedCatapult();
  // The search keeps a projectile that is already listed from being entered twice.
  if ((launcher == 1 || launcher == 3) && !std::ranges::count(flying, projectile)) flying.push_back(projectile);
  SoundsManager::PlaySound(soundShootEffect);
  Ref<SceneObject> smoke = EffectManager::GetEffect(Effect::CannonShootTower, projectilePosition->Position(), 3, false);
  if (auto particles = smoke->Get<ParticleEmitControl>()) particles->InitializeParticle(GameSide::Player1);
  // The projectile is placed and set up before it is fired, because FireAhead pushes it along its
  // own right axis.
  projectile->SpawnProjectileAtCatapult(GameSide::Player1, projectilePosition, projectileScale);
  projectile->SetAsAdditional();
  towerControl->InitProjectile(*projectile);
  Gunnery::FireAhead(*projectile, shootPower);
  EffectManager::GetEffect(Effect::SteelCoreTrail, projectile->transform.Position(), 5, false)
      ->transform.SetParent(projectile->transform);
}

}  // namespace Logic::Towers
