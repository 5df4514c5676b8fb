/*
 * Turns a weapon's shot event into an impulse on the launcher's body. Creation looks up the weapon
 * and checks its launcher and force point, enabling and disabling add and remove the listener, and
 * Kick does the push.
 */
#include "game/modes/tank/player/weapon/IHasRecoil.h"
#include "runtime/Log.h"
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"

// Beside a main weapon: kicks its launcher with each shot.
class TankModeWeaponRecoil : public Component {
 public:
  bool overrideDirection = false;  // otherwise it is that of the shot
  Vector2 direction{1, 0};
  float forceMultiplier = 10;
  FIELDS(TankModeWeaponRecoil, Component, overrideDirection, direction, forceMultiplier)

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void Kick(Vector2 power);

  Ref<IHasRecoil> weapon;
  bool isInitialized = false;
};

void TankModeWeaponRecoil::OnCreated() {
  weapon = Get<IHasRecoil>();
  if (!weapon) return;
  // Checked once here; Kick relies on this flag before it uses either of them.
  isInitialized = weapon->Launcher() && weapon->ForcePoint();
  if (!isInitialized) Log::Error("Not found launcher for enable recoil. " + Name());
}

void TankModeWeaponRecoil::OnEnabled() {
  if (weapon) weapon->LauncherShoot.Add(this, &Self::Kick);
}

void TankModeWeaponRecoil::OnDisabled() {
  if (weapon) weapon->LauncherShoot.Remove(this, &Self::Kick);
}

void TankModeWeaponRecoil::Kick(Vector2 power) {
  if (!isInitialized) return;
  // Direction and strength are separate: power (3, 4) with multiplier 10 gives (30, 40), or (50,
  // 0) when direction (1, 0) overrides it.
  Vector2 way = (overrideDirection ? direction : power).Normalized();
  weapon->Launcher()->ApplyImpulseAt(way * (power.Length() * forceMultiplier), weapon->ForcePoint()->Position());
}
