#pragma once
#include "runtime/object/SceneObject.h"

namespace Logic::Global {
class LevelProjectileControll;
class SingleLevelLogic;
}  // namespace Logic::Global

ENUM(ABEndlessModeTestType, New = 0, Old = 1)

// Wakes one of the two level logics that lie inactive below it.
class EndlessModeSelector : public Component {
 public:
  static inline ABEndlessModeTestType type = ABEndlessModeTestType::New;

  Ref<Logic::Global::LevelProjectileControll> projectileLogic;
  FIELDS(EndlessModeSelector, Component, projectileLogic)

  static ABEndlessModeTestType Mode() { return type; }
  static void ReturnToTypeLeft() { type = typeLeft; }  // on the way back from the shop
  static void SelectEndlessModeType(const std::function<void(ABEndlessModeTestType)>& callback) { callback(Mode()); }
  Ref<Logic::Global::SingleLevelLogic> SelectCurrentMode() const {
    return type == ABEndlessModeTestType::Old ? oldMode : newMode;
  }

  void OnCreated() override;
  void OnDestroyed() override;

 private:
  static inline ABEndlessModeTestType typeLeft = ABEndlessModeTestType::New;

  Ref<Logic::Global::SingleLevelLogic> newMode, oldMode;
};
