#pragma once
#include "game/modes/tank/player/UpgradesData.h"
#include "game/modes/tank/player/TankModeTankMover.h"
#include "runtime/object/Search.h"

class PlayerWeaponController;
class TankModeWeaponData;
class WeaponPart;
namespace Logic::Global {
class LevelLogic;
class LevelProjectileControll;
}  // namespace Logic::Global

// Least form: the tank's mover, and the parts that its template names.
class TankModeTankFacade : public Component {
 public:
  Ref<WeaponPart> mainCaterpillarPart;
  Ref<PlayerWeaponController> weaponController;
  FIELDS(TankModeTankFacade, Component, mainCaterpillarPart, weaponController)

  void Initialize(Ref<TankModeWeaponData>, Ref<Logic::Global::LevelLogic>, Ref<Logic::Global::LevelProjectileControll>,
                  const UpgradesData&) {}
  Ref<WeaponPart> MainCaterpillarPart() const { return mainCaterpillarPart; }
  Ref<PlayerWeaponController> WeaponController() const { return weaponController; }
  Ref<TankModeTankMover> Mover() const { return Get<TankModeTankMover>(); }
};
