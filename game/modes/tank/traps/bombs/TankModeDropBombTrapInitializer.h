#pragma once
#include "runtime/object/Component.h"

class Hashtable;

// Hangs a bomb from the corner of each island that the level wants one under.
class TankModeDropBombTrapInitializer : public Component {
 public:
  Ref<SceneObject> dropBombPrefab;
  FIELDS(TankModeDropBombTrapInitializer, Component, dropBombPrefab)

  void OnEnabled() override;
  void OnDisabled() override;

 private:
  void OnEnemyInitialized(const Hashtable& args);
};
