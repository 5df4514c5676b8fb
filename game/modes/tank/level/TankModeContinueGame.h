#pragma once
#include "runtime/math/Vector.h"
#include "runtime/object/Component.h"

class Hashtable;
class TankModeTankFacade;
namespace Logic::Shield {
class ShieldBase;
}

// Sees to it that the tank of a continue is not lost again at once: it gets a shield, and those near it die.
class TankModeContinueGame : public Component {
  FIELDS(TankModeContinueGame, Component)

 public:
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnPlayerSpawned(const Hashtable& args);
  void OnPlayerRespawned(TankModeTankFacade& tankFacade);
  void AttachShield(TankModeTankFacade& tankFacade, Ref<SceneObject> source, float seconds);
  static void ClearArea(Vector2 middle, float radius);

  Ref<Logic::Shield::ShieldBase> spawnedShield;
};
