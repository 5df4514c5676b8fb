#pragma once
#include "runtime/math/Color.h"
#include "runtime/object/SceneObject.h"

class Text;

namespace DebugMode {

class IDebugHandler;

// The overlay that shows the health of all that fights. It drives the handlers on its object and below it.
class HealthHandler : public Component {
 public:
  static inline float HealthUpdateFreq = 0.1f;  // seconds

  Ref<SceneObject> healthDebugCanvas;
  Ref<Text> textTemplate;
  FIELDS(HealthHandler, Component, healthDebugCanvas, textTemplate)

  Ref<Text> MakeText(Color color) const;  // inactive
  void PutAt(Text& text, Vector3 placeInWorld) const;

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

 private:
  Routine KeepUpdating();

  std::vector<Ref<IDebugHandler>> handlers;
};

// Marks the tool that would play the endless mode by itself. It does nothing.
class AutoCompleteSingleHandler : public Component {
  FIELDS(AutoCompleteSingleHandler, Component)
};

}  // namespace DebugMode
