/*
 * Blinds stickmen and snowmen for the later part of the skill. SkillWorking shows the sun, waits,
 * has GetEnemies fill both lists and starts KeepBlind, which goes through them frame by frame. The
 * handle blinder is empty until then, and so tells DeactivateSkill whether there is any blindness
 * to take back. What is listed may be destroyed meanwhile, so SetAllBlind tests each reference
 * before using it.
 */
#include "game/abilities/skills/SkillBase.h"
#include "game/characters/CharacterBase.h"
#include "game/characters/SpecialForceAnimation.h"
#include "game/combat/controller/EnemyWeaponController.h"
#include "game/combat/part/WeaponPart.h"
#include "game/core/events/EventManager.h"
#include "game/core/extensions/CollectionExtensions.h"
#include "game/core/scenes/InfoGameplayController.h"
#include "game/core/util/CoroutineExtensions.h"
#include "game/data/inventory/AnimationManager.h"
#include "game/enemies/units/machines/EnemySnowMan.h"

namespace Logic::Skills {

// The sun flares up, and blinds the crews that are there at that moment: they grope about until it is gone.
class SunRaySkill : public SkillBase {
 public:
  Ref<SceneObject> skillEffect;    // the sun
  float particlesDuration = 4.5f;  // until it blinds; part of the skill's duration
  FIELDS(SunRaySkill, SkillBase, skillEffect, particlesDuration)

  void ActivateSkill() override;
  void DeactivateSkill() override;
  void GetEnemies();
  static void SetAnim(Character::CharacterBase& character, bool state);
  static void SetAnimToSnowMan(Weapon::EnemySnowMan& snowman, bool state);
  void RetoreBlinding() { SetAllBlind(false); }

 private:
  Routine SkillWorking();
  Routine KeepBlind();
  void SetAllBlind(bool state);

  RoutineHandle blinder;
  std::vector<Ref<Character::CharacterBase>> blindedCharacters;
  std::vector<Ref<Weapon::EnemySnowMan>> blindedSnowmans;
};

namespace {

std::string BlindAnimationOf(const Character::CharacterBase& character) {
  Ref<SpecialForceAnimation> own = character.Get<SpecialForceAnimation>();
  // A stickman's own animations come first. Otherwise the name is put together from a random
  // number, so that 3 gives "Blind_3".
  if (own && !own->blindAnimationsName.empty()) return RandomElement(own->blindAnimationsName);
  return "Blind_" +
         std::to_string(Global::AnimationManager::instance->GetRandomAnimationByType(CharacterAnimType::Blind));
}

}  // namespace

void SunRaySkill::ActivateSkill() {
  if (!std::exchange(isActive, true)) StartRoutine(SkillWorking());
}

Routine SunRaySkill::SkillWorking() {
  SetOutInView(*skillEffect, {0.5f, 1.15f});
  EventManager::skillActivated(skillType);
  co_await Seconds(particlesDuration);
  GetEnemies();
  blinder = StartRoutine(KeepBlind());
  // The wait before the blinding is taken off the whole: a duration of 10 with 4.5 seconds of
  // flaring leaves 5.5 seconds of blindness.
  co_await Seconds(GetTargetValue(SkillUpgradeTarget::Duration, skillDuration) - particlesDuration);
  DeactivateSkill();
}

// However it ends, nobody stays blind.
void SunRaySkill::DeactivateSkill() {
  if (blinder) {
    // KeepBlind has to stop before the restoring, or it could blind them all again in the next
    // frame.
    StopAndNullify(blinder);
    // The lists are filled afresh, so that enemies who arrived after the blinding are reset as
    // well.
    GetEnemies();
    RetoreBlinding();
  }
  if (skillEffect) Destroy(skillEffect);
  StopAndRemove();
}

void SunRaySkill::GetEnemies() {
  // This runs twice in a full course of the skill, and without clearing, those still there would
  // be listed twice.
  blindedCharacters.clear();
  blindedSnowmans.clear();
  for (const Ref<EnemyWeaponController>& enemy : InfoGameplayController::instance->enemys) {
    if (!enemy) continue;
    std::ranges::copy(enemy->GetAllBelow<Character::CharacterBase>(), std::back_inserter(blindedCharacters));
    std::ranges::copy(enemy->GetAllBelow<Weapon::EnemySnowMan>(), std::back_inserter(blindedSnowmans));
  }
}

// Again in every frame, for something else may have taken a stickman's animation over.
Routine SunRaySkill::KeepBlind() {
  while (true) {
    SetAllBlind(true);
    co_await NextFrame();
  }
}

void SunRaySkill::SetAllBlind(bool state) {
  for (const Ref<Character::CharacterBase>& character : blindedCharacters)
    if (character) SetAnim(*character, state);
  for (const Ref<Weapon::EnemySnowMan>& snowman : blindedSnowmans)
    if (snowman) SetAnimToSnowMan(*snowman, state);
}

void SunRaySkill::SetAnim(Character::CharacterBase& character, bool state) {
  Ref<Weapon::WeaponGeneric> unit = character.ParentWeapon();
  Ref<WeaponPart> front = unit ? unit->partForCheckWeaponCanGetDamage : nullptr;
  bool isOutOfView = front && front->transform.Position().x > InfoGameplayController::instance->HorizontalExtendRight();
  // Beyond the right edge nobody is blinded, but one who is already blind is still released. With
  // the edge at 20 and the front part at 25, a call with true does nothing, and one with false
  // goes on only if the blind animation is playing. A stickman without a unit or front part counts
  // as in view.
  if (isOutOfView && (state || character.AnimType() != CharacterAnimType::Blind)) return;
  if (state)
    character.BeginCharacterForcedAnim(CharacterAnimType::Blind, BlindAnimationOf(character));
  else
    character.StopCharacterForcedAnim(CharacterAnimType::Blind);
  character.IsNotDancingPlay = state;
}

void SunRaySkill::SetAnimToSnowMan(Weapon::EnemySnowMan& snowman, bool state) {
  state ? snowman.BeginBlind() : snowman.StopBlind();
}

}  // namespace Logic::Skills
