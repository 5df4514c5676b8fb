#pragma once
#include "runtime/object/SceneObject.h"

class BackgroundController;
class MainMenuBackground;

// Drifts across the sky, and comes in again on the other side.
class cloud : public Component {
 public:
  bool mapCloud = false;  // it only drifts
  Ref<BackgroundController> backgroundController;
  Ref<MainMenuBackground> menuBackgroundController;
  int cloudIndex = 0;
  float movementSpeedMultiplier = 1;  // fifteenths of a unit a second
  FIELDS(cloud, Component, mapCloud, backgroundController, menuBackgroundController, cloudIndex,
         movementSpeedMultiplier)

  void LoadSprites();

  void OnStart() override;
  void OnFrame() override;

 private:
  Routine Wrap(Vector3 startPosition, float endPosition);
};
