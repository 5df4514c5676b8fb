/*
 * Keeps a boss driving in a cycle: it draws a destination, drives there, pauses and draws the
 * next. The first drive starts shortly after the spawn, and each later one hangs on the call to
 * OnArrivedToDestination. The ram works apart from this cycle and is tried on each frame, whether
 * the boss drives or stands. Death counts the kill and sets off the explosion.
 */
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/Logger.h"
#include "game/enemies/bosses/tanks/BossDriving.h"
#include "game/enemies/bosses/tanks/DestroyedUnitExplosion.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/modules/melee/UniversalWeaponRam.h"
#include "game/meta/progression/AchievementType.h"
#include "game/modes/tank/level/TankModePlayerObserver.h"
#include "game/modes/tank/player/ramming/RamDamageHandler.h"
#include "game/modes/tank/traps/TankModeDamageByTarget.h"
#include "runtime/input/Screen.h"
#include "runtime/math/Random.h"
#include "runtime/text/Format.h"

namespace Logic::Weapon {

// A boss that drives, pauses and drives again, and strikes with its ram whenever the player's tank is before it.
class EnemyBossTank3 : public GroundWeaponGeneric {
 public:
  Ref<TankModePlayerObserver> playerObserver;
  float maxMovingDistanceMultiplier = 0.625f;  // the share of the view, from its right edge, in which it drives
  // Negative, so that destinations stay 10 units inside the right edge.
  float movingOffsetFromRightSide = -10;
  // Seconds, drawn anew for each stop.
  RangedFloat pauseRange{1, 3};
  // Handed to the ram handlers below the boss at each spawn.
  std::vector<TankModeDamageByTarget> ramDamage;
  DestroyedUnitExplosion destroyEffect;
  FIELDS(EnemyBossTank3, GroundWeaponGeneric, playerObserver, maxMovingDistanceMultiplier, movingOffsetFromRightSide,
         pauseRange, ramDamage, destroyEffect)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void OnArrivedToDestination() override;
  void StartWeaponMoving(float /*movePosition*/, float /*speedMultiplier*/) override { StartMovingToRandomPoint(); }
  void OnFrame() override;

 private:
  void StartMovingToRandomPoint();
  float DrawDestination() const;
  Routine PauseAndDriveOn();

  // Found in InitializeWeapon on the boss's own object; OnFrame uses it without a check.
  Ref<UniversalWeapon::UniversalWeaponRam> ramWeapon;
};

void EnemyBossTank3::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                      ::WeaponController& controller) {
  GroundWeaponGeneric::InitializeWeapon(projectileControl, controller);
  destroyEffect.Initialize(this, weaponParts);
  ramWeapon = Get<UniversalWeapon::UniversalWeaponRam>();
}

void EnemyBossTank3::SpawnWeapon() {
  GroundWeaponGeneric::SpawnWeapon();
  CallAfter(BossDriving::startDelay, Clock::Real, this, [this] { StartWeaponMoving(0, 1); });
  // Inactive ones are included, so that a handler switched off at the spawn has its damage too.
  RamDamageHandlerExtensions::Initialize(GetAllBelow<RamDamageHandler>(Inactive::Include), ramDamage, 0);
  destroyEffect.Restore();
}

void EnemyBossTank3::StartMovingToRandomPoint() { BossDriving::DriveTo(*unitGroundMoving, DrawDestination()); }

// Far enough from where it stands to be worth the drive.
float EnemyBossTank3::DrawDestination() const {
  constexpr float shortestDrive = 7.5f;
  constexpr int mostDraws = 101;
  InfoGameplayController& view = *InfoGameplayController::instance;
  float left = view.HorizontalExtendLeft(), right = view.HorizontalExtendRight();

  // Draws again until the point is far enough. The limit is needed in a narrow view: at a width of
  // 24 the range is 15 - 10 = 5 wide, and a boss standing in it would never find a point 7.5 away.
  for (int draw = 1;; draw++) {
    float x =
        Random::Shared().Range(right - (right - left) * maxMovingDistanceMultiplier, right + movingOffsetFromRightSide);
    float distance = std::fabs(x - CurrentPosition().x);
    if (draw == mostDraws)
      Dev::Logger::LogError(Format("Failed to found boss tank 3 position. Dist: {0}. Screen: {1}x{2}", distance,
                                   Screen::width, Screen::height));
    // The last draw is taken whatever its distance, so the boss always gets a destination.
    if (draw == mostDraws || distance >= shortestDrive) return x;
  }
}

void EnemyBossTank3::OnArrivedToDestination() {
  GroundWeaponGeneric::OnArrivedToDestination();
  StartRoutine(PauseAndDriveOn());
}

Routine EnemyBossTank3::PauseAndDriveOn() {
  co_await Seconds(pauseRange.Random());
  // Checked after the pause, so a freeze that ends during it costs no time, and a longer one holds
  // the boss until it thaws.
  co_await While([this] { return IsAnyPartForMoveFrozen(); });
  StartMovingToRandomPoint();
}

void EnemyBossTank3::OnFrame() {
  GroundWeaponGeneric::OnFrame();
  // A wreck must not strike, nor a boss whose game is over.
  if (isDestroyed || isGameEnded || !playerObserver->IsPlayerInObservingZone()) return;
  if (ramWeapon->IsWeaponRecharged()) ramWeapon->ShootRamOutside();
}

void EnemyBossTank3::WeaponDestroyed() {
  // A repeated call must not count the kill or set off the blast twice.
  if (isDestroyed) return;
  BossDriving::CountKill(*this, AchievementType::TM_Tank3Kill);
  GroundWeaponGeneric::WeaponDestroyed();
  destroyEffect.DoEffect();
}

}  // namespace Logic::Weapon
