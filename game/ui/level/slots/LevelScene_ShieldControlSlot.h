#pragma once
#include "runtime/object/SceneObject.h"

class Sprite;
namespace Logic::Global {
class LevelShieldControll;
}

// Least form: hears of the player's shield; it shows nothing yet.
class LevelScene_ShieldControlSlot : public Component {
  FIELDS(LevelScene_ShieldControlSlot, Component)

 public:
  void InitSlot(Ref<Logic::Global::LevelShieldControll>, Ref<Sprite>, float /*activeTime*/, float /*rechargeTime*/) {}
  void RechargeNonActiveSkill(float /*time*/) {}
  void TryStartTutorial() {}
};
