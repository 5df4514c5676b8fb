/*
 * Keeps two tubes on one aim and decides which of them is the lead. The inherited code turns,
 * loads and fires whatever cannonLauncher and projectilePosition refer to, so SetLead redirects
 * those and moves the shield and the indicator along. While both tubes stand, the second copies
 * the turn and fires an extra rocket with the same impulse. Losing the original tube makes the
 * second the lead, its repair gives the lead back, and the weapon falls when both are lost.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/contacts/ProjectileContactsDetector.h"
#include "game/combat/part/WeaponPart.h"
#include "game/combat/projectile/BaseProjectile.h"
#include "game/core/alignment/RoloutPunch.h"
#include "game/level/LevelProjectileControll.h"
#include "game/level/props/CannonShootForceIndicator.h"
#include "game/player/launchers/cannons/Player_rocket_launcher.h"

class IInitializator;

namespace Logic::Weapon::Cannon {

// Two tubes that aim together and fire a rocket each. When the first is lost, the second takes its place.
class PlayerWeaponDoubleRocketLauncher : public Player_rocket_launcher {
 public:
  Ref<WeaponPart> secondCannonLauncher;
  Ref<Transform> secondProjectilePositon;
  Ref<Transform> arcShieldPosition;  // rides on the tube that is the first
  Ref<Transform> secondIndicatorPosition;
  Ref<RoloutPunch> firstPuncher, secondPuncher;
  std::vector<Ref<WeaponPart>> freezable;  // frost on one of them stops the control
  bool doFriendlyProjectilesApplyImposeEffect = false;
  FIELDS(PlayerWeaponDoubleRocketLauncher, Player_rocket_launcher, secondCannonLauncher, secondProjectilePositon,
         arcShieldPosition, secondIndicatorPosition, firstPuncher, secondPuncher, freezable,
         doFriendlyProjectilesApplyImposeEffect)

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void WeaponDestroyed() override;
  void Shoot() override;
  void LauncherDestroyed(SceneObject& launcher) override;

  void OnFrame() override {
    if (!IsAnyFrozen(freezable)) Player_rocket_launcher::OnFrame();
  }

 protected:
  void RotateItself(float speedMulti) override;

 private:
  // A tube, and all that goes with being the first.
  struct Lead {
    Ref<WeaponPart> tube;
    Ref<Transform> muzzle, arcShieldParent, indicatorParent;
    Ref<RoloutPunch> puncher;
  };

  void SetLead(const Lead& lead);
  void LauncherRepairedHandler(Ref<WeaponPart> part);
  bool HasSecondTube() const;
  void Prepare(Shot& rocket) const;
  void ShootSecond(const Shot& first, Vector2 impulse);

  Ref<WeaponPart> firstCannonLauncher;
  // The original lead as it was at set-up. It does not change when the second tube takes over, so
  // a repair can restore it.
  Lead initial;
  Quaternion initialIndicatorLocalRotation;
  std::vector<Ref<IInitializator>> initializators;
};

void PlayerWeaponDoubleRocketLauncher::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                                        ::WeaponController& controller) {
  Player_rocket_launcher::InitializeWeapon(projectileControl, controller);
  // Read after the base's set-up and before any SetLead, while cannonLauncher is still the
  // original tube.
  firstCannonLauncher = cannonLauncher->Get<WeaponPart>();
  initial = {firstCannonLauncher, projectilePosition, arcShieldPosition->Parent(), nullptr, firstPuncher};
  if (indicator) {
    initial.indicatorParent = indicator->transform.Parent();
    initialIndicatorLocalRotation = indicator->transform.LocalRotation();
  }
  for (const Ref<WeaponPart>& tube : {firstCannonLauncher, secondCannonLauncher}) {
    Body& body = *tube->Get<Body>();
    body.SetMass(10);
    // The huge drag keeps the tubes from drifting or swinging as bodies; their angle is set
    // through the transform.
    body.SetSpinDrag(100000);
    body.SetDrag(100000);
    tube->SetAsLauncher();
    // Removed before it is added, so that a second initialization does not leave the handler
    // subscribed twice.
    tube->Repaired.Remove(this, &PlayerWeaponDoubleRocketLauncher::LauncherRepairedHandler);
    tube->Repaired.Add(this, &PlayerWeaponDoubleRocketLauncher::LauncherRepairedHandler);
  }
  initializators = GetAll<IInitializator>();
}

bool PlayerWeaponDoubleRocketLauncher::HasSecondTube() const {
  // The last test matters after a takeover: the second tube is then the lead itself, and without
  // the test it would be turned twice and fire two rockets.
  return secondCannonLauncher && !secondCannonLauncher->IsDestroyed() && secondCannonLauncher != firstCannonLauncher;
}

void PlayerWeaponDoubleRocketLauncher::RotateItself(float speedMulti) {
  Player_rocket_launcher::RotateItself(speedMulti);
  // Uses the angleToRotate already clamped for the lead, so both tubes head for the same angle.
  if (HasSecondTube()) TurnTowardsAim(secondCannonLauncher->transform, speedMulti);
}

void PlayerWeaponDoubleRocketLauncher::Prepare(Shot& rocket) const {
  rocket.ContactsDetector->damagesData->DoFriendlyProjectilesApplyImposeEffectRuntime =
      doFriendlyProjectilesApplyImposeEffect;
  for (const Ref<IInitializator>& step : initializators)
    rocket.ProjectileInitializators.push_back(IInitializator::Of(step));
}

void PlayerWeaponDoubleRocketLauncher::Shoot() {
  // Kept aside because the inherited Shoot empties projectile, while the second rocket and the
  // punch still depend on it.
  Ref<Shot> first = projectile;
  if (first) {
    Prepare(*first);
    first->transform.SetParent(projectilePosition);  // it may lie in a tube that is gone
    first->transform.SetPosition(projectilePosition->Position());
  }
  Player_rocket_launcher::Shoot();
  if (!first) return;
  // Follows the inherited Shoot, since the second rocket copies the statistics token that the
  // first is given on firing.
  if (HasSecondTube()) ShootSecond(*first, shootPower);
  if (firstPuncher) firstPuncher->Punch();
}

// It is free, and one shot with the first for the statistics.
void PlayerWeaponDoubleRocketLauncher::ShootSecond(const Shot& first, Vector2 impulse) {
  // Taken from the additional projectiles, not through BorrowProjectileFromPool, which would put
  // it into the slot of the loaded one. If none comes, the first rocket still flies alone.
  Ref<Shot> second = Seat(LevelProjectileControl()->GetAdditionalProjectileFromPlayerPool(), secondProjectilePositon);
  if (!second) return;
  second->GetBody()->SetMass(overridedMass);
  second->SetStatisticsShotToken(first.StatisticsShotToken());
  Prepare(*second);
  second->Shoot(impulse, false);
  PlayShootEffect(*secondProjectilePositon);
  if (secondPuncher) secondPuncher->Punch();
}

void PlayerWeaponDoubleRocketLauncher::LauncherDestroyed(SceneObject& launcher) {
  // The tube being reported counts as lost even if its own flag is not set yet. It is compared
  // with initial.tube, since firstCannonLauncher may already be the second tube. If only the
  // second is lost, neither branch runs and HasSecondTube ends its salvo.
  auto isLost = [&](const WeaponPart& tube) { return tube.IsDestroyed() || &tube.object == &launcher; };
  if (isLost(*initial.tube) && isLost(*secondCannonLauncher)) {
    canShoot = false;
    if (!isDestroyed) WeaponDestroyed();  // before its crew falls: a paladin would rise and have nothing to shoot with
  } else if (&launcher == &initial.tube->object) {
    SetLead({secondCannonLauncher, secondProjectilePositon, secondCannonLauncher->transform, secondIndicatorPosition,
             secondPuncher});
  }
}

void PlayerWeaponDoubleRocketLauncher::LauncherRepairedHandler(Ref<WeaponPart> part) {
  // Only the original tube takes the lead back; a repaired second tube just rejoins. Either way it
  // copies the other's angle if that one stands, so both continue from the same aim.
  if (part == initial.tube) SetLead(initial);
  const Ref<WeaponPart>& other = part == initial.tube ? secondCannonLauncher : initial.tube;
  if (!other->IsDestroyed()) part->transform.SetLocalRotation(other->transform.LocalRotation());  // it lay level
}

void PlayerWeaponDoubleRocketLauncher::SetLead(const Lead& lead) {
  firstCannonLauncher = lead.tube;
  // Swivel() returns this object, so turning and a later collapse now apply to the new lead. The
  // range read from the hinge at set-up stays in force.
  cannonLauncher = lead.tube->object;
  projectilePosition = lead.muzzle;
  arcShieldPosition->SetParent(lead.arcShieldParent);
  firstPuncher = lead.puncher;
  if (!indicator) return;
  indicator->transform.SetParent(lead.indicatorParent);
  // Set after the change of parent, as these are local values: the indicator sits at its new
  // parent's origin with the rotation it had at set-up.
  indicator->transform.SetLocalRotation(initialIndicatorLocalRotation);
  indicator->transform.SetLocalPosition(Vector3{});
}

void PlayerWeaponDoubleRocketLauncher::WeaponDestroyed() {
  // Goes through initial.tube, as firstCannonLauncher may be the second tube by now and the
  // original would stay subscribed. Afterwards a repair no longer moves the lead of a fallen
  // weapon.
  for (const Ref<WeaponPart>& tube : {initial.tube, secondCannonLauncher})
    if (tube) tube->Repaired.Remove(this, &PlayerWeaponDoubleRocketLauncher::LauncherRepairedHandler);
  Player_rocket_launcher::WeaponDestroyed();
}

}  // namespace Logic::Weapon::Cannon
