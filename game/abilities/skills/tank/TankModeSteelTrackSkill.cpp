/*
 * Lowers the damage to the player's tank for a limited time by hooking validators into its weapon
 * parts. Activation reads the upgraded values and starts a routine that adds the hooks, waits and
 * takes them off again. One hook scales whatever hits the plated parts, the other scales damage
 * from tagged sources on the whole weapon. The hooked parts and shown effects are remembered, so
 * that Release can undo what was added, also when the object is destroyed early.
 */
#include "game/abilities/skills/tank/TankModeSteelTrackSkill.h"

#include "game/combat/controller/PlayerWeaponController.h"
#include "game/combat/effects/EffectData.h"
#include "game/modes/tank/TankModeLevelLogic.h"
#include "game/modes/tank/player/TankModeTankFacade.h"
#include "game/modes/tank/player/TankModeTankPlatform.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Ram.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Tracks.h"
#include "game/modes/tank/player/modules/TankModeTankModule_Wheels.h"

namespace Logic::Skills::TankMode {
namespace {

constexpr int steelTrackPriority = 100;

template <class Module>
std::vector<Ref<WeaponPart>> PartsOfModule(const TankModeTankFacade& tank) {
  // A tank without this module yields an empty list, and Plate then has nothing to do.
  Ref<Module> module = tank.Platform()->FirstModule<Module>();
  return module ? module->parts : std::vector<Ref<WeaponPart>>{};
}

}  // namespace

void TankModeSteelTrackSkill::ActivateSkill() {
  if (std::exchange(isActive, true)) return;
  skillDuration = GetTargetValue(SkillUpgradeTarget::Duration, skillDuration);
  damageMultiplier = GetTargetValue(SkillUpgradeTarget::Percent, damageMultiplier);
  allDamageMultiplier = GetTargetValue("AllDamageReduction", allDamageMultiplier);
  // Shared by all instances. It is cleared in OnDestroyed and not in Release, so the end of the
  // protection alone does not reset it.
  SkillActive = true;
  StartRoutine(SkillWorking());
}

Routine TankModeSteelTrackSkill::SkillWorking() {
  Protect();
  co_await Seconds(skillDuration);
  Release();
  co_await Seconds(0.5f);
  DeactivateSkill();
}

void TankModeSteelTrackSkill::Protect() {
  const TankModeTankFacade& tank = *TankModeLevelLogic::Instance->CurrentPlayerTank;
  Plate(PartsOfModule<TankModeTankModule_Tracks>(tank), effectSettings.track);
  // The ram gets the damage hook but no effect, since Plate skips a null look.
  Plate(PartsOfModule<TankModeTankModule_Ram>(tank), nullptr);
  Plate(PartsOfModule<TankModeTankModule_Wheels>(tank), effectSettings.wheel);
  // This is a copy, so Release goes over the parts that were hooked even if the weapon's own list
  // changes meanwhile. A plated part that is also in this list has both hooks: with multipliers of
  // 0.5 and 0.8, a tagged hit of 100 comes down to 40.
  trapProofParts = tank.WeaponController()->weapon->weaponParts;
  for (const Ref<WeaponPart>& part : trapProofParts)
    if (part) part->DamageValidation.AddValidator(this, &Self::OnPartDamageWithSource, steelTrackPriority);
}

void TankModeSteelTrackSkill::Plate(const std::vector<Ref<WeaponPart>>& parts, Ref<EffectData> look) {
  for (const Ref<WeaponPart>& part : parts) {
    if (!part) continue;
    if (look)
      activeEffects.push_back(
          look->Builder().WithParent(part->transform).WithLocalPosition({}).WithLocalRotation({}).GetOrCreate());
    part->DamageValidation.AddValidator(this, &Self::OnPartDamage, steelTrackPriority);
    platedParts.push_back(part);
  }
}

void TankModeSteelTrackSkill::OnPartDamage(WeaponPart&, Part::DamageValidationArgs& args) {
  args.Damage *= allDamageMultiplier;
}

void TankModeSteelTrackSkill::OnPartDamageWithSource(WeaponPart&, Part::DamageValidationArgs& args) {
  // A source without tags fails the cast, and its damage stays as it was.
  auto* source = dynamic_cast<IDamageSourceTag*>(args.Source());
  if (source && source->Tags().ContainsAny(tagsToReduceDamage)) args.Damage *= damageMultiplier;
}

// Swapping each list for an empty one lets a second call find nothing to do. That matters because
// the routine releases at the end of the duration and OnDestroyed releases again.
void TankModeSteelTrackSkill::Release() {
  for (const Ref<WeaponPart>& part : std::exchange(trapProofParts, {}))
    if (part) part->DamageValidation.RemoveValidator(this, &Self::OnPartDamageWithSource);
  for (const Ref<WeaponPart>& part : std::exchange(platedParts, {}))
    if (part) part->DamageValidation.RemoveValidator(this, &Self::OnPartDamage);
  for (const Ref<SceneObject>& look : std::exchange(activeEffects, {}))
    if (look) ObjectPools::Return(look);
}

void TankModeSteelTrackSkill::OnDestroyed() {
  Release();
  SkillActive = false;
}

}  // namespace Logic::Skills::TankMode
