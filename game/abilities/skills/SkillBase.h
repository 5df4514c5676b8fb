#pragma once
#include "game/combat/contacts/ContactsDetector.h"
#include "game/data/records/abilities/SkillData.h"
#include "game/level/controllers/ILevelSkillControl.h"

class ParticleSystem;

namespace Logic::Skills {

// What an active skill does, from its use to its end. Each use is a fresh copy of its template, which removes itself:
//   SetupUpgradeTargets, InitializeSkill, ActivateSkill … DeactivateSkill, which others may call at any moment.
// It reacts to no contact unless its kind does.
class SkillBase : public ContactsDetector {
 public:
  SkillType skillType = noSkill;
  float skillDuration = 0;  // for upgrades that name none
  FIELDS(SkillBase, ContactsDetector, skillType, skillDuration)

  Ref<Global::ILevelSkillControl> skillManager;

  void SetupUpgradeTargets(const std::vector<SkillUpgradeItem>& targets) { itemTargets = targets; }
  virtual void InitializeSkill(Ref<Global::ILevelSkillControl> manager, int skillUpgrade);
  virtual void ActivateSkill() = 0;
  virtual void DeactivateSkill() = 0;
  OPERATIONS(ContactsDetector, ActivateSkill, DeactivateSkill)

  // The first value of its upgrade that is of this kind, or has this name.
  float GetTargetValue(SkillUpgradeTarget target, float defaultValue) const;
  float GetTargetValue(const std::string& target, float defaultValue) const;

 protected:
  // How most skills end.
  void StopAndRemove();
  // Shows a child as an object of its own, at a point of the viewport.
  static void SetOutInView(SceneObject& effect, Vector2 viewportPoint);
  // Each for a system and all below it.
  static void PlayParticles(ParticleSystem& particles);
  static void ClearParticles(ParticleSystem& particles);
  // Their particles are to die one after the other within the last 1.5 of so many seconds.
  static void FitParticleLives(const std::vector<Ref<ParticleSystem>>& systems, float seconds);
  // Leaves them behind to die down, if there are any.
  static void LetFade(Ref<ParticleSystem> particles);

  bool isActive = false;
  std::vector<SkillUpgradeItem> itemTargets;
};

}  // namespace Logic::Skills
