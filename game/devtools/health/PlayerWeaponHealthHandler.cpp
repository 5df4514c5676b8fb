/*
 * Shows health numbers over the parts of the player's weapon and over its first character. Acquire
 * caches both, and UpdateDebug reads from that cache, searching again only while it has no weapon.
 * The base class also calls Acquire on enabling and after a continue.
 */
#include "game/characters/CharacterBase.h"
#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/devtools/health/PlayerSideHandler.h"
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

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
  Ref<Logic::Weapon::WeaponGeneric> playerWeapon;
  Ref<Logic::Character::CharacterBase> playerCharacter;
  // A pool of its own, because a pool has one colour; Initialize gives it a single text.
  HealthLabels txtPlayerStickmanHealth;
};

void PlayerWeaponHealthHandler::Initialize(Ref<HealthHandler> main) {
  labels.Make(main, mostLabels, defaultPlayerWeaponColor);
  txtPlayerStickmanHealth.Make(main, 1, defaultPlayerStickmanColor);
}

void PlayerWeaponHealthHandler::DisableDebug() {
  // The base clears only labels, so the gunner's pool has to be cleared here.
  PlayerSideHandler::DisableDebug();
  txtPlayerStickmanHealth.Show({});
}

void PlayerWeaponHealthHandler::UpdateDebug() {
  // Covers a weapon that was not there yet when Acquire last ran.
  if (!playerWeapon) Acquire();
  std::vector<HealthLabels::Reading> parts, gunner;
  if (playerWeapon)
    for (const Ref<WeaponPart>& part : playerWeapon->weaponParts)
      if (part) parts.push_back({part, part->GetHealth()});
  if (playerCharacter) gunner.push_back({playerCharacter, playerCharacter->GetHealth()});
  labels.Show(parts);
  txtPlayerStickmanHealth.Show(gunner);
}

void PlayerWeaponHealthHandler::Acquire() {
  playerWeapon = Player() ? Player()->weapon : nullptr;
  // The cast gives null both for a missing weapon and for one that does not implement
  // ICharacterInWeapon, and the gunner is then null too.
  auto* crewed = dynamic_cast<ICharacterInWeapon*>(playerWeapon.Get());
  playerCharacter = crewed && !crewed->GetAllCharacters().empty() ? crewed->GetAllCharacters().front() : nullptr;
}

}  // namespace DebugMode
