#pragma once
#include "game/data/records/CharacterBodyRegion.h"
#include "runtime/object/Component.h"

class Hashtable;
class TankModeTankFacade;
namespace Logic::Global {
class LevelProjectileControll;
}

// The player's tank in the main menu: the very one of the levels, but held where it stands.
class MainMenuTankPreviewer : public Component {
 public:
  Ref<Transform> tankHolder;
  Ref<Logic::Global::LevelProjectileControll> projectiles;
  FIELDS(MainMenuTankPreviewer, Component, tankHolder, projectiles)

  void PreviewFullTank();
  void SchedulePreview();  // all changes of one frame cost one rebuild
  OPERATIONS(Component, PreviewFullTank, SchedulePreview)

  void OnEnabled() override;
  void OnStart() override { PreviewFullTank(); }
  void OnDisabled() override;

 private:
  void OnGarageChanged(const Hashtable&) { SchedulePreview(); }
  void OnClothesChanged(CharacterBodyRegion, int) { SchedulePreview(); }
  void HoldStill();
  void PreviewShield();

  RoutineHandle delayer;
  Ref<TankModeTankFacade> tank;
};
