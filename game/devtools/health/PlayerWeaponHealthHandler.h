/*
 * Declares the read-out for the player's weapon and gunner, which takes its label pool and its
 * handling of continues from PlayerSideHandler.
 */
#pragma once
#include "game/devtools/health/PlayerSideHandler.h"

namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Weapon {
class WeaponGeneric;
}

namespace DebugMode {

// The health of the player's weapon and of its gunner.
class PlayerWeaponHealthHandler : public PlayerSideHandler {
 public:
  Color defaultPlayerWeaponColor{0, 1, 0, 1}, defaultPlayerStickmanColor{0, 0.76f, 1, 1};
  FIELDS(PlayerWeaponHealthHandler, PlayerSideHandler, defaultPlayerWeaponColor, defaultPlayerStickmanColor)

  void Initialize(Ref<HealthHandler> main) override;
  void DisableDebug() override;
  void UpdateDebug() override;

 protected:
  void Acquire() override;

 private:
  // Set in Acquire, together with playerCharacter, which is taken from this weapon. The two must
  // change together.
  Ref<Logic::Weapon::WeaponGeneric> playerWeapon;
  Ref<Logic::Character::CharacterBase> playerCharacter;
  HealthLabels txtPlayerStickmanHealth;
};

}  // namespace DebugMode
