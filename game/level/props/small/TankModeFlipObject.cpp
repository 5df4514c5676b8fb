/*
 * Sets the object's turn about the vertical axis to 0 or 180 degrees by the player's control hand
 * and, if asked, by the night. It does so on creation, and again at each enabling if
 * checkFlipOnEnable is set.
 */
#include "game/data/progress/DataManager.h"
#include "game/level/night/DarkModeManager.h"
#include "runtime/object/Component.h"

// Turns an object of tank mode about for a right-handed player.
class TankModeFlipObject : public Component {
 public:
  bool isNeedRotation = true;  // at night too
  bool checkFlipOnEnable = false;
  FIELDS(TankModeFlipObject, Component, isNeedRotation, checkFlipOnEnable)

  bool IsFlipped() const { return isFlipped; }

  void OnCreated() override { CheckFlip(); }
  void OnEnabled() override;

 private:
  void CheckFlip();

  bool isFlipped = false;
};

void TankModeFlipObject::OnEnabled() {
  if (checkFlipOnEnable) CheckFlip();
}

void TankModeFlipObject::CheckFlip() {
  // Tells of the hand alone: at night, without isNeedRotation, it is true while the angle stays 0.
  isFlipped = !Logic::Global::DataManager::instance->IsTankModeLeftHandControl();
  bool isNight = DarkModeManager::instance && DarkModeManager::instance->isDarkModeEnable;
  transform.SetLocalAngles({0, isFlipped && (isNeedRotation || !isNight) ? 180.0f : 0.0f, 0});
}
