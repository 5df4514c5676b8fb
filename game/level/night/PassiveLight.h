#pragma once
#include "runtime/object/SceneObject.h"

class PassiveLightingData;

// The player's lamps: the first hangs on his tower, and each upgrade puts one more into the field.
class PassiveLight : public Component {
 public:
  Ref<SceneObject> lamp;  // the template
  FIELDS(PassiveLight, Component, lamp)

  void SetUpgrade(int upgradeNumber);
  void DestroyTowerLamp();
  OPERATIONS(Component, DestroyTowerLamp)

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  void OnDisabled() override;

 private:
  bool PlaceLamp(int index);

  Ref<PassiveLightingData> passiveLightData;
  std::vector<Ref<SceneObject>> lamps;
};
