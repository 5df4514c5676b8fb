#pragma once
#include "runtime/object/SceneObject.h"

// Least form: a cover that is shown and hidden; it takes no picture and does not fade.
class LevelModeDarkScreen : public Component {
  FIELDS(LevelModeDarkScreen, Component)

 public:
  static inline Ref<LevelModeDarkScreen> Current;

  void Activate() { object.SetActive(true); }
  void FadeOut() { object.SetActive(false); }

  void OnCreated() override { Current = this; }
};
