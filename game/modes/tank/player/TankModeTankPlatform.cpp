/*
 * Sets up the tank's modules at their upgrade levels, fastens a weapon to the platform by a joint,
 * and lists the parts of all modules together. The list is put together anew on each call, so it
 * follows changes to the modules.
 */
#include "game/modes/tank/player/TankModeTankPlatform.h"

#include "game/enemies/framework/WeaponGeneric.h"
#include "game/modes/tank/player/weapon/TankModeTankWeaponAdaptSettingsProvider.h"
#include "game/modes/tankworld/garage/data/TankModeTankModuleData.h"
#include "runtime/physics/Body.h"
#include "runtime/physics/joints/FixedJoint.h"

void TankModeTankPlatform::Initialize(Ref<TankModeTankData> tankData, const UpgradesData& upgrades) {
  for (const Ref<TankModeTankModule>& module : modules) {
    // Looks the level up without adding an entry. A module whose uid is missing is not initialized
    // at all, while one listed with 0 is initialized with 0.
    auto level = upgrades.tankModulesUpgrade.find(module->Data()->uid);
    if (level != upgrades.tankModulesUpgrade.end()) module->Initialize(tankData, level->second);
  }
}

void TankModeTankPlatform::Attach(Logic::Weapon::WeaponGeneric& weapon) {
  auto settings = weapon.Get<TankModeTankWeaponAdaptSettingsProvider>();
  // The weapon's own settings may name the part to hold it by; otherwise the first part found
  // below the weapon serves.
  Ref<WeaponPart> root = settings && settings->rootPart ? settings->rootPart : weapon.GetBelow<WeaponPart>();
  connector->SetEnabled(true);
  // Automatic anchoring is on just while the body is connected, so the weapon should already stand
  // in its place when Attach is called.
  connector->autoAnchor = true;
  connector->SetConnectedBody(root->GetRigidbody());
  connector->autoAnchor = false;
  // A sleeping body may not react to a joint that has just changed, so both sides are woken.
  connector->Get<Body>()->WakeUp();
  root->GetRigidbody()->WakeUp();
  if (!settings) return;
  for (const Ref<SceneObject>& needless : settings->toDeactivate) needless->SetActive(false);
  for (const Ref<Renderer>& needless : settings->toDisableVisual) needless->SetEnabled(false);
}

std::vector<Ref<WeaponPart>> TankModeTankPlatform::WeaponParts() const {
  std::vector<Ref<WeaponPart>> all;
  for (const Ref<TankModeTankModule>& module : modules)
    all.insert(all.end(), module->parts.begin(), module->parts.end());
  return all;
}

std::vector<Ref<Logic::Part::ITankModeWeaponPart>> TankModeTankPlatform::Parts() const {
  std::vector<Ref<WeaponPart>> all = WeaponParts();
  return {all.begin(), all.end()};
}
