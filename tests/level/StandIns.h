/*
 * Fills the roles that a level needs with classes whose methods are empty or just take notes. The
 * level logic calls them as it would the game's own, and the tests then read what was noted, such
 * as a driver's destination or the ends of the level.
 */
#pragma once
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/events/EventManager.h"
#include "game/enemies/framework/IGroundWeapon.h"
#include "game/enemies/framework/SimpleWeaponGeneric.h"
#include "game/level/LevelLogic.h"

// Just enough of a unit, of the player and of the display for a level to run. tests/level/content puts them together.

class StandInUnit : public Logic::Weapon::SimpleWeaponGeneric {
  FIELDS(StandInUnit, Logic::Weapon::SimpleWeaponGeneric)
};

// Only notes where it is sent.
class StandInDriver : public StandInUnit, public IGroundWeapon {
  FIELDS(StandInDriver, StandInUnit)

 public:
  // Nothing moves and no arrival is reported, so a driver's lane has to be read from destination
  // and not from its position.
  void StartWeaponMoving(float movePosition, float) override { destination = movePosition; }
  void StopWeaponMoving() override {}
  void PauseWeaponMoving() override {}
  void UnPauseWeaponMoving() override {}
  bool IsAnyPartForMoveFrozen() const override { return false; }
  Event<>& onArrivedToDestination() override { return arrived; }

  float destination = 0;
  Event<> arrived;
};

// Stands on no tower.
class StandInPlayer : public PlayerWeaponController {
  FIELDS(StandInPlayer, PlayerWeaponController)

 public:
  // Replaces the inherited set-up: the weapon gets its projectile control first, then the common
  // part ties the player to the level.
  void InitializeWeapon(Ref<Logic::Global::LevelLogic> levelLogic,
                        Ref<Logic::Global::LevelProjectileControll> projectileControl) override {
    weapon->InitializeWeapon(projectileControl, *this);
    BaseInitializeWeapon(levelLogic, projectileControl);
  }
};

// Its reactions to parts, splashes and other balls are empty, so whatever a test observes comes
// from the base class and the controls.
class StandInBall : public Logic::Projectile::BaseProjectile {
  FIELDS(StandInBall, Logic::Projectile::BaseProjectile)

 public:
  void ProjectileCatapultReaction(WeaponPart&) override {}
  void ProjectileSplashDamageReact(BaseProjectile&) override {}
  void ProjectileProjectileReaction(SceneObject&) override {}
};

class StandInDisplay : public Component, public Logic::Global::ILevelDisplay {
  FIELDS(StandInDisplay, Component)

 public:
  // True from the start, so that the level does not wait for windows.
  bool QueuePassed() const override { return windowsClosed; }
  void InitProgressBar(int count) override { total = count; }
  void EnemyKilled() override { killed++; }
  void MultiKill(int) override {}
  void EndGame(bool isWin) override {
    // Noted before the event goes out, so listeners already find the end in the list. Every call
    // is kept, which lets a test see a level that ended twice.
    ends.push_back(isWin);
    EventManager::EndGame(isWin);
  }

  bool windowsClosed = true;
  int total = 0, killed = 0;
  std::vector<bool> ends;
};

// The game's level logic with two of its methods made public, so that tests can ask it for places
// directly.
class OpenLevel : public Logic::Global::LevelLogic {
  FIELDS(OpenLevel, Logic::Global::LevelLogic)

 public:
  using LevelLogic::CheckSpawnPlace;
  using LevelLogic::GetSpawnPosition;

  // A fixed 1 keeps the timing of birds the same in every run; the count tells how often the level
  // asked.
  float GetBirdSpawnTime() override {
    birdsAwaited++;
    return 1;
  }

  int birdsAwaited = 0;
};
