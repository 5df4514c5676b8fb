/*
 * Lets a barrel lose its stages one by one and go on firing from the next. currentStage picks the
 * launcher and muzzle that the base class works with, and OnLauncherBroken moves it on until the
 * last stage is reached. Turning goes through the joint of the last stage, which also carries the
 * composite collider built from the shapes of the stages. The list must not be empty and runs from
 * the front to the root.
 */
#include "game/combat/part/WeaponPart.h"
#include "game/combat/part/WeaponPartDamageValidation.h"
#include "game/enemies/modules/UniversalWeaponCannon.h"
#include "game/enemies/modules/cannons/MultiStagWeaponPartAdapter.h"
#include "runtime/physics/colliders/CompositeCollider.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Weapon::UniversalWeapon {

// A barrel in stages, which break from the front. All turn with the last one, and every hit lands on the foremost.
class UniversalWeaponCannonMultiStage : public UniversalWeaponCannon {
 public:
  struct StageSettings {
    Ref<WeaponPart> Launcher;
    Ref<Transform> ProjectilePosition;
    RECORD(Launcher, ProjectilePosition)
    Ref<MultiStagWeaponPartAdapter> StageAdapter;
  };

  bool updateColliderOnStageChanged = true;
  std::vector<StageSettings> stages;
  FIELDS(UniversalWeaponCannonMultiStage, UniversalWeaponCannon, updateColliderOnStageChanged, stages)

  const StageSettings& LastStage() const { return stages.back(); }
  // Joint and root stay those of the last stage whichever stage fires, so a break in front doesn't
  // change what turns.
  Ref<HingeJoint> LauncherJoint() const override;
  Ref<Transform> LauncherRoot() const override;

  void InitiazileWeapon(Ref<Global::LevelProjectileControll> controll, Ref<IUniversalWeaponBase> stageBase) override;
  void Reset() override;
  void WeaponDestroyed() override;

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

Ref<HingeJoint> UniversalWeaponCannonMultiStage::LauncherJoint() const { return LauncherRoot()->Get<HingeJoint>(); }
Ref<Transform> UniversalWeaponCannonMultiStage::LauncherRoot() const { return LastStage().Launcher->transform; }

void UniversalWeaponCannonMultiStage::InitiazileWeapon(Ref<Global::LevelProjectileControll> controll,
                                                       Ref<IUniversalWeaponBase> stageBase) {
  UniversalWeaponCannon::InitiazileWeapon(controll, stageBase);
  for (StageSettings& stage : stages) {
    stage.Launcher->BrokenBase.Add(this, &Self::OnLauncherBroken);
    stage.Launcher->DamageValidation.AddValidator(this, &Self::OnValidateDamage, 0);
    // Without an adapter a stage keeps its own collider, and the later steps pass it over.
    if (updateColliderOnStageChanged) stage.StageAdapter = stage.Launcher->Get<MultiStagWeaponPartAdapter>();
    if (stage.StageAdapter) stage.StageAdapter->Initialize(LauncherRoot()->object);
  }
  MakeComposite();
  ChangeStage(0);
}

// The composite takes the place of a plain collider on the last stage. One that is already there
// is kept, so a second initialization doesn't add another. It has to exist before Restore or
// Release uses it.
void UniversalWeaponCannonMultiStage::MakeComposite() {
  SceneObject& last = LauncherRoot()->object;
  if (Ref<Collider> own = last.Get<Collider>(); own && !dynamic_cast<CompositeCollider*>(own.Get())) Destroy(own);
  composite = last.Get<CompositeCollider>();
  if (!composite) composite = last.Add<CompositeCollider>();
}

void UniversalWeaponCannonMultiStage::Reset() {
  UniversalWeaponCannon::Reset();
  for (const StageSettings& stage : stages)
    if (stage.StageAdapter) stage.StageAdapter->Restore();
  ChangeStage(0);
}

void UniversalWeaponCannonMultiStage::WeaponDestroyed() {
  UniversalWeaponCannon::WeaponDestroyed();
  for (const StageSettings& stage : stages)
    if (stage.StageAdapter) stage.StageAdapter->Release();
  // Comes after the stages have taken out their shapes, so the rebuilt collider is without them.
  UpdateCollider();
}

// A shot that lay ready in the old muzzle would vanish with it.
void UniversalWeaponCannonMultiStage::ChangeStage(size_t stage) {
  Ref<Transform> muzzle = stages[stage].ProjectilePosition;
  // Has to be compared before projectileSpawnPosition is changed below. A shot whose parent is
  // something else is left where it is.
  if (loadedProjectile && loadedProjectile->transform.Parent() == projectileSpawnPosition)
    loadedProjectile->transform.SetParent(muzzle, false);
  currentStage = stage;
  projectileSpawnPosition = muzzle;
  launcherPart = CurrentLauncher();
  launcher = CurrentLauncher().object;
  UpdateCollider();
}

// A break calls both this class and the adapter. The delay lets the adapter take out its shape
// first, whichever of them is called earlier.
void UniversalWeaponCannonMultiStage::UpdateCollider() {
  CallAfter(0.1f, Clock::Real, this, [this] {
    if (composite) composite->Regenerate();
  });
}

// A hit of 30 on the third stage while the first stands does nothing there and goes to the first
// as 30. That stage runs this check too, but is then the current one, so the hit isn't passed on
// again.
void UniversalWeaponCannonMultiStage::OnValidateDamage(WeaponPart& sender, Part::DamageValidationArgs& args) {
  if (&sender == &CurrentLauncher()) return;
  args.DisallowDamage();
  CurrentLauncher().PartHit(args.Source(), args.Damage, false, false);
}

// A stage further back may have broken earlier, hence the loop: of three stages, with the second
// already gone, the loss of the first leads straight to the third. It stops there even if that one
// is destroyed.
void UniversalWeaponCannonMultiStage::OnLauncherBroken(Ref<WeaponPart>) {
  while (CurrentLauncher().IsDestroyed() && !IsAtLastStage()) ChangeStage(currentStage + 1);
}

// Before the last stage only the current one is asked; from then on the base class decides.
bool UniversalWeaponCannonMultiStage::CheckLauncherDestroyed() {
  return IsAtLastStage() ? UniversalWeaponCannon::CheckLauncherDestroyed() : CurrentLauncher().IsDestroyed();
}

}  // namespace Logic::Weapon::UniversalWeapon
