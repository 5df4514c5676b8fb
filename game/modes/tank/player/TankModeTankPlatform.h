#pragma once
#include "game/modes/tank/player/ITankModeTankFacade.h"
#include "game/modes/tank/player/UpgradesData.h"
#include "game/modes/tank/player/modules/TankModeTankModule.h"

class FixedJoint;

// The tank without its weapon: its modules, and the joint that holds the weapon.
class TankModeTankPlatform : public Component, public ITankModeTankPlatform {
 public:
  Ref<FixedJoint> connector;
  std::vector<Ref<TankModeTankModule>> modules;
  FIELDS(TankModeTankPlatform, Component, connector, modules)

  void Initialize(Ref<TankModeTankData> tankData, const UpgradesData& upgrades);
  void Attach(Logic::Weapon::WeaponGeneric& weapon);

  std::vector<Ref<ITankModeTankModule>> Modules() const override { return {modules.begin(), modules.end()}; }
  std::vector<Ref<Logic::Part::ITankModeWeaponPart>> Parts() const override;
  std::vector<Ref<WeaponPart>> WeaponParts() const;  // the same, as what they are in a level

  template <class Kind>
  Ref<Kind> FirstModule() const {
    for (const Ref<TankModeTankModule>& module : modules)
      if (auto* found = dynamic_cast<Kind*>(module.Get())) return found;
    return nullptr;
  }
};
