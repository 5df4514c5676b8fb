/*
 * Fires volleys of bullets from behind a shield that is down while he shoots. Shoot starts the
 * ShootQueue routine, which drives the animation and the shield, while the bullets themselves
 * leave through ShootAnimEvent. The two meet in isQueueEnd: the event sets it with the last
 * bullet, and the routine waits for it before it puts the shield up again. Frost, the end of the
 * game and StopShooting all cut the routine short through the volley handle.
 */
#include "game/abilities/shields/ShieldBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/scenes/PauseStack.h"
#include "game/core/scenes/SlowMotion.h"
#include "game/core/sound/SoundsManager.h"
#include "game/player/tower/Tower.h"
#include "game/player/tower/allies/TowerAllyWeaponThrower.h"
#include "game/player/tower/weapons/TowerGunnery.h"
#include "game/player/tower/weapons/TowerWeaponPart.h"
#include "runtime/animation/Animator.h"
#include "runtime/graphics/renderers/ParticleSystem.h"

// A gunner behind a shield, which he lowers for each volley.
class TowerAllyWeaponGuardian : public Logic::Towers::Weapon::TowerAllyWeaponThrower,
                                public Logic::Towers::Weapon::ITowerAllyCharacter {
 public:
  float aimingSpeedMultiplier = 4;
  // Bullets in one volley.
  int queueShootValue = 5;
  float shootPower = 10000;
  Ref<ParticleSystem> shootParticles;
  Ref<SceneObject> launcher, aimingBody;
  Ref<Logic::Towers::TowerWeaponPart> shield;  // its object may carry a ShieldBase too
  int minRotationAngle = -65, maxRotationAngle = 25;
  // Serves twice: as the shortest wait in seconds after the shooting starts, before pace is
  // applied, and as an addition to the animator's speed.
  float rechargeShootQueue = 0.45f;
  FIELDS(TowerAllyWeaponGuardian, TowerAllyWeaponThrower, aimingSpeedMultiplier, queueShootValue, shootPower,
         shootParticles, launcher, aimingBody, shield, minRotationAngle, maxRotationAngle, rechargeShootQueue)

  void ShootAnimEvent();
  OPERATIONS(Component, ShootAnimEvent)

  void InitializeControl(Logic::Towers::TowerWeapon& towerWeapon) override;
  void StopShooting() override;
  void OnPartFrozen(Logic::Towers::TowerWeaponPart& part, float duration) override;

  void OnEnabled() override;
  void OnFrame() override;

 protected:
  Routine IsAimed() override;
  void Shoot() override;
  void OnGameEnded(bool isWin) override;
  void OnRepaired() override;

 private:
  static float AnimSpeed();
  // A smaller cooldown multiplier quickens the volley: 0.5 at normal speed gives 1 / 0.5 = 2, so
  // waits divided by it are halved.
  float VolleyPace() { return AnimSpeed() / CooldownMultipliers()->Multiplier(); }
  Routine ShootQueue();
  void Play(const char* state);
  void SetShieldUp(bool isUp);

  RoutineHandle volley;
  // While isQueueEnd is true, further animation events fire nothing.
  bool isQueueEnd = false, isShieldUp = false;
  int counterShoot = 0;
};

namespace Gunnery = Logic::Towers::Gunnery;

void TowerAllyWeaponGuardian::InitializeControl(Logic::Towers::TowerWeapon& towerWeapon) {
  TowerAllyWeaponThrower::InitializeControl(towerWeapon);
  shield->isShieldDisable = true;
  isQueueEnd = false;
  if (auto field = shield->Get<Logic::Shield::ShieldBase>()) {
    // The field needs the player's weapon and side before it can work for him; a shield part
    // without a ShieldBase skips this.
    field->InitShield(*towerWeapon.parentTower->playerWeapon);
    field->gameSide = GameSide::Player1;
  }
}

void TowerAllyWeaponGuardian::OnEnabled() {
  TowerAllyWeaponThrower::OnEnabled();
  SetShieldUp(true);
}

void TowerAllyWeaponGuardian::OnFrame() {
  // Testing isShieldUp first means the shield is taken down once, not in each frame after his
  // death or its loss.
  if (isShieldUp && (isDestroy || shield->IsDestroyed())) SetShieldUp(false);
}

// Keeps the flag, the part and the optional field in step, so change the shield's state through
// here.
void TowerAllyWeaponGuardian::SetShieldUp(bool isUp) {
  isShieldUp = isUp;
  shield->isShieldDisable = !isUp;
  if (auto field = shield->Get<Logic::Shield::ShieldBase>()) isUp ? field->Activate(false) : field->Deactivate();
}

float TowerAllyWeaponGuardian::AnimSpeed() { return SlowMotion::IsOn() ? 2 : 1; }

void TowerAllyWeaponGuardian::Play(const char* state) {
  // Set anew before each state, so a change of pace shows from the next state on. With the default
  // 0.45 and a pace of 1 the speed is 1.45.
  animator->Set("Speed", VolleyPace() * (rechargeShootQueue + 1));
  animator->Play(state);
}

Routine TowerAllyWeaponGuardian::IsAimed() {
  return Turn(aimingSpeedMultiplier, [this](float share) {
    // Each turn starts from angle 0, not from where he last pointed. The bearing is taken again in
    // each frame, so he follows a moving target.
    aimingBody->transform.SetAngle(Lerp(0.0f, BearingFrom(*aimingBody, minRotationAngle, maxRotationAngle), share));
  });
}

void TowerAllyWeaponGuardian::Shoot() {
  if (!CanShoot() || isFrozen) return;
  // Two volleys at once would share isQueueEnd and counterShoot and quarrel over the shield.
  volley.Stop();
  volley = StartRoutine(ShootQueue());
  ResetTarget();  // or an enemy behind an island would draw all volleys into its rock
}

// Frost and death stop the whole routine. He who recharges sooner shoots faster too: each volley ends the one before.
Routine TowerAllyWeaponGuardian::ShootQueue() {
  // A destroyed shield is left alone here and at the end, so a volley cannot raise it again.
  if (!shield->IsDestroyed()) SetShieldUp(false);
  isQueueEnd = false;
  Play("PrepareShoot");
  float preparation = static_cast<float>(animator->ClipCount());
  co_await Seconds(preparation / VolleyPace());
  // A pause that began during the preparation holds back the shooting and its sound.
  co_await While(&PauseStack::IsGamePaused);
  Play("Shoot");
  SoundsManager::PlaySound("TowerGuardian_shoot");
  shootParticles->Play();
  co_await Seconds(rechargeShootQueue / VolleyPace());
  // The time alone does not end the volley: the shield stays down until ShootAnimEvent has fired
  // the last bullet.
  co_await Until([this] { return isQueueEnd; });
  Play("PrepareShootBack");
  co_await Seconds(preparation - 0.2f);
  Play("Idle");
  if (!shield->IsDestroyed()) SetShieldUp(true);
}

// Fires one bullet for each call. With queueShootValue 5, calls one to four leave isQueueEnd
// false; the fifth sets it and puts the counter back to 0. A bullet that fails to load is not
// counted.
void TowerAllyWeaponGuardian::ShootAnimEvent() {
  if (isQueueEnd) return;
  auto bullet = Gunnery::Load(*mainWeapon, launcher->transform);
  if (!bullet) return;
  isQueueEnd = ++counterShoot >= queueShootValue;
  if (isQueueEnd) counterShoot = 0;
  // Slow motion doubles the force, with the default from 10000 to 20000.
  Gunnery::FireAhead(*bullet, AnimSpeed() * shootPower);
}

void TowerAllyWeaponGuardian::StopShooting() {
  TowerAllyWeaponThrower::StopShooting();
  volley.Stop();
}

void TowerAllyWeaponGuardian::OnPartFrozen(Logic::Towers::TowerWeaponPart& part, float duration) {
  TowerAllyWeaponThrower::OnPartFrozen(part, duration);
  animator->Play("Idle");
  volley.Stop();
}

void TowerAllyWeaponGuardian::OnGameEnded(bool) {
  aimingBody->transform.SetRotation({});
  // Stopped before the shield goes down, or the routine could raise it again after the game.
  volley.Stop();
  SetShieldUp(false);
  animator->Play("Idle");
}

void TowerAllyWeaponGuardian::OnRepaired() {
  TowerAllyWeaponThrower::OnRepaired();
  // A volley cut off by death may leave bullets counted; clearing the count gives the next one its
  // full number.
  isQueueEnd = false;
  counterShoot = 0;
  animator->Play("Idle");
}
