/*
 * Works a rack of arrows frame by frame and fires them as one volley. While MayWork allows it,
 * each slot in turn refills itself, has the aim drawn, turns the rack or begins the cocking.
 * ShootDelay then waits and calls Shoot, whose base version starts the next recharge. The slots
 * share one angle and one delayStarted flag, so whichever gets there first acts for the others. On
 * destruction the base calls FreeLoadedCatapult, which scatters a full rack.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/data/tuning/GameMath.h"
#include "game/enemies/modules/UniversalWeaponWithProjectile.h"
#include "game/enemies/units/volleys/EnemyHwachaBase.h"
#include "game/level/statistics/PlayerShotsStatisticUpdater.h"
#include "game/projectiles/arrows/ArrowProjectile.h"
#include "runtime/math/Random.h"
#include "runtime/physics/joints/SpringJoint.h"
#include "runtime/time/Tween.h"

namespace Logic::Weapon::Hwacha {

// A rack of three arrows on an island. They fan out in flight, and scatter from its wreck.
class EnemyIslandHwacha : public EnemyHwachaBase {
 public:
  float SpoonAngle = -60;  // when cocked
  float forceArrowAfterDestroyedHwacha = 90;
  float forceArrowMin = 100, forceArrowMax = 150;
  FIELDS(EnemyIslandHwacha, EnemyHwachaBase, SpoonAngle, forceArrowAfterDestroyedHwacha, forceArrowMin, forceArrowMax)

  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void Shoot(int spoonIndex) override;
  void FreeLoadedCatapult() override;

  void OnStart() override;
  void OnEnabled() override;
  void OnFrame() override;

 private:
  void LoadAll();
  bool MayWork() const;
  void WorkSlot(int slot);
  bool IsLauncherAligned() const;
  Routine ShootDelay();
  float DrawForce() const;
  float ForceOntoPlayer(const Projectile::BaseProjectile& arrow, Vector2 way) const;

  // Set by ShootDelay and cleared when an emptied slot is refilled, so one load gives one volley.
  bool delayStarted = false;
  // Keeps OnEnabled from loading before OnStart has done so.
  bool isInitialized = false;
  float forceArrow = 0;
  Tween cocking;
};

void EnemyIslandHwacha::SpawnWeapon() {
  EnemyHwachaBase::SpawnWeapon();
  delayStarted = false;
  Body& rack = *ballistaLauncher->Get<Body>();
  // The strong drag keeps physics from swinging the rack, which WorkSlot turns by hand;
  // WeaponDestroyed takes it off again.
  rack.SetSpinDrag(20000);
  rack.SetDrag(20000);
  rack.SetMass(10);
}

void EnemyIslandHwacha::OnStart() {
  LoadAll();
  isInitialized = true;
}

void EnemyIslandHwacha::OnEnabled() {
  EnemyHwachaBase::OnEnabled();
  // Arrows still hanging from before go back to their pool inside LoadProjectileToCatapult.
  if (isInitialized) LoadAll();
}

void EnemyIslandHwacha::LoadAll() {
  for (int slot = 0; slot < std::ssize(projectiles); slot++) LoadProjectileToCatapult(slot);
}

void EnemyIslandHwacha::OnFrame() {
  if (!MayWork()) return;
  for (int slot = 0; slot < std::ssize(projectiles); slot++) WorkSlot(slot);
}

bool EnemyIslandHwacha::MayWork() const {
  // The time scale is asked because WorkSlot turns by a fixed step per call, which would go on
  // during a pause.
  return Time::scale != 0 && IsRecharged && IsWeaponActive() && !isDestroyed &&
         !weaponCharacter->IsPlayingForcedAnim() && !weaponCharacter->IsFrozen() &&
         !ballistaLauncher->Get<WeaponPart>()->IsFrozen();
}

// Each loaded slot turns the rack a step, so a full one turns fastest.
void EnemyIslandHwacha::WorkSlot(int slot) {
  Transform& rack = ballistaLauncher->transform;
  if (!projectiles[slot]) {
    LoadProjectileToCatapult(slot);
    if (!cocking) delayStarted = false;  // a pool that stays empty begins no second volley
  } else if (angleToRotateSpoon == noAim) {
    // The first loaded slot draws for the whole rack; the next ones find the angle set and start
    // turning.
    GetNextAIAimDistance(launcherDefaultRotation, minLauncherRotate, maxLauncherRotate);
    weaponCharacter->WeaponLoaded();
    weaponCharacter->SetCharacterAnimationTime(
        GameMath::AimDistanceToSpoonAngle(AiAimDistance, maxLauncherRotate, minLauncherRotate, true));
  } else if (!IsLauncherAligned()) {
    // Three arrows make 2.25 degrees a frame, so a turn of 45 degrees takes about 20 frames.
    rack.SetLocalAngle(MoveTowardsAngle(rack.LocalAngle(), angleToRotateSpoon, 0.75f));
  } else if (!delayStarted) {
    StartRoutine(ShootDelay());
    // The spring would pull against the cocking tween; the base's Shoot switches it on again.
    if (catapultSpoonSpring) catapultSpoonSpring->SetEnabled(false);
    // Lasts as long as the wait in ShootDelay: a recharge time of 4 gives 2 seconds for both.
    cocking = RotateTo(catapultSpoon->transform, SpoonAngle, ShootRechargeTime * 0.5f);
  }
}

bool EnemyIslandHwacha::IsLauncherAligned() const {
  auto halfSine = [](float degrees) { return std::sin(DeltaAngle(0, degrees) / 2 * DegreesToRadians); };
  return std::fabs(halfSine(ballistaLauncher->transform.LocalAngle()) - halfSine(angleToRotateSpoon)) < 0.02f;
}

Routine EnemyIslandHwacha::ShootDelay() {
  delayStarted = true;
  co_await Seconds(ShootRechargeTime * 0.5f);
  // Frost that comes during the wait holds the shot back until the thaw, and the rack may be
  // destroyed in either wait.
  co_await While([this] { return IsFrozen(); });
  if (!isDestroyed) Shoot(0);
}

// With 100 to 150 and a miss wanted, it draws 125 to 150 from close above and 100 to 140 from
// elsewhere; otherwise the whole range.
float EnemyIslandHwacha::DrawForce() const {
  float span = IsToMiss() ? forceArrowMax - forceArrowMin : 0;
  return IsCloseAbovePlayer() ? Random::Shared().Range(forceArrowMin + 0.5f * span, forceArrowMax)
                              : Random::Shared().Range(forceArrowMin, forceArrowMax - 0.2f * span);
}

// From high above a near tower the full force would carry each arrow over that.
float EnemyIslandHwacha::ForceOntoPlayer(const Projectile::BaseProjectile& arrow, Vector2 way) const {
  const auto& crew = InfoGameplayController::instance->playerCharacters;
  // Infinity means no cap: the std::min in Shoot then keeps the drawn force.
  if (WeaponIsStupid() || !IsCloseAbovePlayer() || crew.empty() || !crew.front()) return INFINITY;
  return UniversalWeapon::UniversalWeaponWithProjectile::ImpulseDownTo(crew.front()->transform.Position(), arrow,
                                                                       way.Normalized());
}

void EnemyIslandHwacha::Shoot(int spoonIndex) {
  weaponCharacter->WeaponShooted();
  // Drawn once, so the arrows of a volley differ only in direction and in their cap.
  forceArrow = DrawForce();
  for (int slot = 0; slot < std::ssize(projectiles); slot++) {
    // Emptying the slot is what makes WorkSlot load it again after the recharge.
    Ref<Projectile::BaseProjectile> arrow = std::exchange(projectiles[slot], nullptr);
    if (!arrow) continue;
    arrow->SetStatisticsShotToken(Global::PlayerShotsStatisticUpdater::DummyShotToken());
    InitializeProjectile(arrow);
    // Slots 0, 1 and 2 get 0.08, 0 and -0.08. The sign turns with the whole vector below, as
    // arrows fly against their right axis.
    Vector2 spread(0, 0.08f * static_cast<float>(1 - slot));
    Vector2 way = -(Vector2(arrow->transform.Right()) + spread);
    arrow->Shoot(way * std::min(forceArrow, ForceOntoPlayer(*arrow, way)), true);
  }
  EnemyHwachaBase::Shoot(spoonIndex);
}

// From the range, but not from its gap.
static float DrawAround(float from, float gapFrom, float gapTo, float to) {
  // For -0.8 to 0.8 with a gap from -0.4 to 0.4 it draws from -0.8 to 0. A -0.6 stays, while -0.1
  // lies past the gap's start and moves up by 0.8 to 0.7.
  float drawn = Random::Shared().Range(from, to - (gapTo - gapFrom));
  return drawn > gapFrom ? drawn + gapTo - gapFrom : drawn;
}

void EnemyIslandHwacha::FreeLoadedCatapult() {
  // Scatters full racks only; with one of the three slots empty nothing is thrown.
  if (projectiles.size() < 3 || !projectiles[0] || !projectiles[1] || !projectiles[2]) return;
  Random& chance = Random::Shared();
  // The first arrow goes up to either side, the second level to the right, the third mostly left,
  // or slightly right, and up or down.
  Vector2 ways[] = {{DrawAround(-0.8f, -0.4f, 0.4f, 0.8f), chance.Range(0.45f, 0.9f)},
                    {chance.Range(0.45f, 0.9f), 0},
                    {DrawAround(-0.9f, -0.45f, 0.05f, 0.1f), DrawAround(-0.8f, -0.4f, 0.1f, 0.2f)}};
  for (int slot = 0; slot < 3; slot++) {
    Ref<Projectile::BaseProjectile> freed = std::exchange(projectiles[slot], nullptr);
    if (auto arrow = freed->Get<Projectile::ArrowProjectile>()) arrow->DisablePhysics();
    freed->Shoot(ways[slot] * forceArrowAfterDestroyedHwacha, true);
    // The base's version is named because this class's Shoot would fire a volley. It also starts a
    // recharge, but isDestroyed is already set and keeps MayWork false.
    EnemyHwachaBase::Shoot(slot);
  }
}

void EnemyIslandHwacha::WeaponDestroyed() {
  // Runs first, so the arrows leave before the rack is let go.
  EnemyHwachaBase::WeaponDestroyed();
  // The tween would go on turning the spoon of the wreck.
  cocking.Kill();
  Body& rack = *ballistaLauncher->Get<Body>();
  // With the drag gone and stronger gravity the wreck can fall, where the living rack was held
  // still.
  rack.SetGravityScale(3.5f);
  rack.SetSpinDrag(0);
  rack.SetDrag(0);
  rack.SetMass(10);
}

}  // namespace Logic::Weapon::Hwacha
