#pragma once
#include "runtime/object/SceneObject.h"

class TankModeTankFacade;
namespace Logic::Global {
class LevelProjectileControll;
}

// Least form: puts the player's tank on the menu's stage once, held still and without its shield.
class MainMenuTankPreviewer : public Component {
 public:
  Ref<Transform> tankHolder;
  Ref<Logic::Global::LevelProjectileControll> projectiles;
  FIELDS(MainMenuTankPreviewer, Component, tankHolder, projectiles)

  void PreviewFullTank();
  void OnStart() override { PreviewFullTank(); }

 private:
  Ref<TankModeTankFacade> tank;
};
