#pragma once
#include "game/abilities/skills/SkillBase.h"

namespace Logic::Character {
class CharacterBase;
}
namespace Logic::Weapon {
class EnemySnowMan;
}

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

}  // namespace Logic::Skills
