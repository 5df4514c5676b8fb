#pragma once
#include "game/abilities/skills/SkillBase.h"

class EffectData;
namespace Logic::Part {
class DamageValidationArgs;
}

namespace Logic::Skills::TankMode {

// Softens all damage to the tank's tracks, wheels and ram, and that of traps to all its parts.
class TankModeSteelTrackSkill : public SkillBase {
 public:
  struct EffectSettings {
    Ref<EffectData> track, wheel;
    RECORD(track, wheel)
  };

  static inline bool SkillActive = false;

  EffectSettings effectSettings;
  float damageMultiplier = 1;  // on damage from sources with one of the tags
  float allDamageMultiplier = 1;
  std::vector<std::string> tagsToReduceDamage{"GroundTrap"};
  FIELDS(TankModeSteelTrackSkill, SkillBase, effectSettings, damageMultiplier, allDamageMultiplier, tagsToReduceDamage)

  void ActivateSkill() override;
  void DeactivateSkill() override { StopAndRemove(); }

  void OnPartDamage(WeaponPart& sender, Part::DamageValidationArgs& args);
  void OnPartDamageWithSource(WeaponPart& sender, Part::DamageValidationArgs& args);

  void OnDestroyed() override;

 private:
  Routine SkillWorking();
  void Protect();
  void Plate(const std::vector<Ref<WeaponPart>>& parts, Ref<EffectData> look);
  void Release();

  std::vector<Ref<SceneObject>> activeEffects;
  std::vector<Ref<WeaponPart>> platedParts, trapProofParts;
};

}  // namespace Logic::Skills::TankMode
