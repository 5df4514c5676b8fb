#include "game/modes/tank/player/weapon/TankModeWeaponRecoil.h"

#include "game/modes/tank/player/weapon/IHasRecoil.h"
#include "runtime/Log.h"
#include "runtime/object/SceneObject.h"
#include "runtime/physics/Body.h"

void TankModeWeaponRecoil::OnCreated() {
  weapon = Get<IHasRecoil>();
  if (!weapon) return;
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
  Vector2 way = (overrideDirection ? direction : power).Normalized();
  weapon->Launcher()->ApplyImpulseAt(way * (power.Length() * forceMultiplier), weapon->ForcePoint()->Position());
}
