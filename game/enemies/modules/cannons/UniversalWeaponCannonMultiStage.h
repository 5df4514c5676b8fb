/*
 * Declares a cannon whose barrel is a list of stages, ordered from the front to the one that
 * carries the joint. One index, currentStage, decides which stage fires and takes the damage, and
 * it moves on as stages break and returns to 0 on Reset. InitiazileWeapon has to run before the
 * composite is used.
 */
#pragma once
#include "game/combat/part/WeaponPartDamageValidation.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"

class CompositeCollider;

namespace Logic::Weapon::UniversalWeapon {

class MultiStagWeaponPartAdapter;

// A barrel in stages, which break from the front. All turn with the last one, and every hit lands on the foremost.
class UniversalWeaponCannonMultiStage : public UniversalWeaponCannon {
 public:
  struct StageSettings {
    Ref<WeaponPart> Launcher;
    // The muzzle used while this stage is the foremost.
    Ref<Transform> ProjectilePosition;
    RECORD(Launcher, ProjectilePosition)
    Ref<MultiStagWeaponPartAdapter> StageAdapter;
  };

  // When false no adapters are looked up, so the stages lend no shapes to the composite.
  bool updateColliderOnStageChanged = true;
  std::vector<StageSettings> stages;
  FIELDS(UniversalWeaponCannonMultiStage, UniversalWeaponCannon, updateColliderOnStageChanged, stages)

  const StageSettings& LastStage() const { return stages.back(); }
  // Both rest on LastStage, so they need at least one stage.
  Ref<HingeJoint> LauncherJoint() const override;
  Ref<Transform> LauncherRoot() const override;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;

 protected:
  bool CheckLauncherDestroyed() override;

 private:
  void MakeComposite();
  void ChangeStage(size_t stage);
  void UpdateCollider();
  void OnValidateDamage(WeaponPart& sender, Part::DamageValidationArgs& args);
  void OnLauncherBroken(Ref<WeaponPart>);
  WeaponPart& CurrentLauncher() const { return *stages[currentStage].Launcher; }
  bool IsAtLastStage() const { return currentStage + 1 == stages.size(); }

  size_t currentStage = 0;
  Ref<CompositeCollider> composite;
};

}  // namespace Logic::Weapon::UniversalWeapon
