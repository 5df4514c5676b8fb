#pragma once
#include "runtime/graphics/text/TextLayout.h"
#include "runtime/object/SceneObject.h"

class Text;

// The speed of the game under the mouse wheel or a pinch. Space stops it; R and the middle button set it back.
class ManagerSpeedGame : public Component {
 public:
  TextStyle styleGUI;
  float speed = 1, speedValue = 0.1f;
  bool isEnabled = false;
  FIELDS(ManagerSpeedGame, Component, styleGUI, speed, speedValue, isEnabled)

  void Enable() { isEnabled = true; }
  void Disable();
  OPERATIONS(Component, Enable, Disable)

  void OnStart() override;
  void OnFrame() override;

 private:
  void MakeReadout();
  void FollowMouse();
  void Apply();
  void FollowKeysAndFingers();

  Ref<Text> readout;
};
