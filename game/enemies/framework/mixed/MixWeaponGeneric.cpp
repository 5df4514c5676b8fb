/*
 * Keeps several forms of one unit in step and lets weaponStatus say which of them acts.
 * Initialization, names, upgrades and spawning go to all forms, while kills and dances reach the
 * present one. A change of status enables the new form but leaves its parts off until
 * EnableActualControllerParts; SpawnWeapon makes that second call itself, so the status should be
 * set before it.
 */
#include "game/enemies/framework/mixed/MixWeaponGeneric.h"

#include "game/combat/controller/WeaponController.h"
#include "game/core/util/Logger.h"
#include "game/enemies/framework/flying/FlyWeaponGeneric.h"
#include "game/enemies/framework/ground/GroundWeaponGeneric.h"
#include "game/enemies/framework/mixed/IMixWeaponSubcontroller.h"

namespace Logic::Weapon {

std::vector<Ref<WeaponPart>> MixWeaponGeneric::PartsInOrder(const WeaponGeneric& unit, int order) {
  std::vector<Ref<WeaponPart>> all = unit.GetAllBelow<WeaponPart>(), chosen;
  if (order < 0) return all;
  // One part for the whole and one for each form: with two forms the step is 3, and order 1 picks
  // parts 1, 4, 7. A piece that lacks one of its parts would shift all that follow.
  size_t step = unit.Get<MixWeaponGeneric>()->subControllers.size() + 1;
  for (auto i = static_cast<size_t>(order); i < all.size(); i += step) chosen.push_back(all[i]);
  return chosen;
}

void MixWeaponGeneric::RefreshSubControllersParams() {
  for (const auto& form : subControllers) {
    if (!form) continue;
    form->weaponSpecialAbilities = weaponSpecialAbilities;
    form->weaponCharacters = weaponCharacters;
    form->isDestroyEffectCanPlay = isDestroyEffectCanPlay;
    // Hands on what the whole has already settled, so that the forms agree with it.
    form->SetWeaponStupidChance(WeaponIsStupid());
  }
}

void MixWeaponGeneric::InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                                        ::WeaponController& controller) {
  SimpleWeaponGeneric::InitializeWeapon(projectileControl, controller);
  for (const auto& form : subControllers) {
    if (!form) continue;
    // A form is initialized once without its whole and once with it, so its InitializeWeapon must
    // bear running twice.
    form->InitializeWeapon(projectileControl, controller);
    if (auto* linked = dynamic_cast<IMixWeaponSubcontroller*>(form.Get())) linked->SetMainController(*this);
    form->InitializeWeapon(projectileControl, controller);  // what asked for the whole finds it now
  }
}

void MixWeaponGeneric::SetCatapultName(const std::string& name) {
  SimpleWeaponGeneric::SetCatapultName(name);
  for (const auto& form : subControllers)
    if (form) form->SetCatapultName(name);
}

void MixWeaponGeneric::SetCatapultUpgrade(int level) {
  SimpleWeaponGeneric::SetCatapultUpgrade(level);
  for (const auto& form : subControllers)
    if (form) form->SetCatapultUpgrade(level);
}

void MixWeaponGeneric::SpawnWeapon() {
  // A missing form is only logged; the other forms and the whole still spawn.
  if (!GetControllerByType(weaponStatus)) LogMissingForm();
  for (const auto& form : subControllers)
    if (form) form->SpawnWeapon();
  // From here on ChangeWeaponStatus also resets the parts of the form it turns to.
  isSpawned = true;
  EnableActualControllerParts();
  SimpleWeaponGeneric::SpawnWeapon();
}

void MixWeaponGeneric::LogMissingForm() const {
  Dev::Logger::LogError((WeaponController() ? WeaponController()->Name() : Name()) + ": actual controller is null");
}

void MixWeaponGeneric::ChangeWeaponStatus(MixWeaponStatus status) {
  Ref<SimpleWeaponGeneric> next = GetControllerByType(status);
  // Returns before anything is switched off, so the present form carries on.
  if (!next) return LogMissingForm();
  for (const auto& form : subControllers) {
    if (!form) continue;
    // Switches off the chosen form too; it is enabled again below.
    form->SetEnabled(false);
    for (const Ref<WeaponPart>& part : form->weaponParts) part->SetEnabled(false);
    // Compares with the old status, which is why weaponStatus is written last. Choosing the same
    // status again does not stop the flight.
    if (auto* flier = dynamic_cast<FlyWeaponGeneric*>(form.Get()); flier && status != weaponStatus)
      flier->StopFlyOnFrid();
  }
  actualSubControllerIndex = GetControllerIndexByType(status);
  next->SetEnabled(true);
  for (const Ref<WeaponPart>& part : next->weaponParts) {
    if (isSpawned) part->ResetPart(true);
    part->SetEnabled(false);
  }
  weaponStatus = status;
}

void MixWeaponGeneric::EnableActualControllerParts() {
  if (Ref<SimpleWeaponGeneric> form = GetControllerByType(weaponStatus))
    for (const Ref<WeaponPart>& part : form->weaponParts) part->SetEnabled(true);
}

void MixWeaponGeneric::WeaponDestroyed() {
  SimpleWeaponGeneric::WeaponDestroyed();
  // Until the next spawn, a change of status leaves the parts without a reset.
  isSpawned = false;
}

void MixWeaponGeneric::CharacterKilled(Character::CharacterBase& character) {
  SimpleWeaponGeneric::CharacterKilled(character);
  if (Ref<SimpleWeaponGeneric> form = GetControllerByType(weaponStatus)) form->CharacterKilled(character);
}

void MixWeaponGeneric::OnCharacterBeganDansing(Character::CharacterBase& character) {
  SimpleWeaponGeneric::OnCharacterBeganDansing(character);
  if (auto flier = GetActualController<FlyWeaponGeneric>()) flier->StopFlyOnFrid();
}

void MixWeaponGeneric::OnCharacterFinishedDansing(Character::CharacterBase& character) {
  SimpleWeaponGeneric::OnCharacterFinishedDansing(character);
  // The flier is null while the unit drives, so a dance stops and restarts flight alone. A
  // destroyed unit must not take off again.
  if (auto flier = GetActualController<FlyWeaponGeneric>(); flier && !IsDestroyed()) flier->StartFlying({}, 0);
}

int MixWeaponGeneric::GetControllerIndexByType(MixWeaponStatus status) const {
  // The form's type decides, not its place, and the first match wins. Empty entries fail both
  // casts, and None matches nothing, which gives -1.
  auto form = std::ranges::find_if(subControllers, [status](const auto& each) {
    return (status == MixWeaponStatus::Ground && dynamic_cast<GroundWeaponGeneric*>(each.Get())) ||
           (status == MixWeaponStatus::Fly && dynamic_cast<FlyWeaponGeneric*>(each.Get()));
  });
  return form == subControllers.end() ? -1 : static_cast<int>(form - subControllers.begin());
}

Ref<SimpleWeaponGeneric> MixWeaponGeneric::GetControllerByType(MixWeaponStatus status) const {
  int index = GetControllerIndexByType(status);
  return index < 0 ? nullptr : subControllers[static_cast<size_t>(index)];
}

}  // namespace Logic::Weapon
