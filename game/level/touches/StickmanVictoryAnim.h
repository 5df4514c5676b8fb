#pragma once
#include "runtime/object/Component.h"

class Animator;

// A stickman who does nothing but one of three victory dances.
class StickmanVictoryAnim : public Component {
  FIELDS(StickmanVictoryAnim, Component)

 public:
  void OnCreated() override;
  void OnStart() override;

 private:
  Ref<Animator> animator;
};
