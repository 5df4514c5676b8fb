#pragma once
#include "runtime/object/SceneObject.h"

// Marks the counter of cards, for the lesson that shows it.
class TutorialOwlCardsTarget : public Component {
  FIELDS(TutorialOwlCardsTarget, Component)

 public:
  static inline Ref<TutorialOwlCardsTarget> Current;

  void OnCreated() override { Current = this; }
};
