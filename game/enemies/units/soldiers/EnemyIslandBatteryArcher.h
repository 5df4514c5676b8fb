#pragma once
#include "game/enemies/framework/crew/EnemyCharacter.h"
#include "runtime/physics/joints/HingeJoint.h"

namespace Logic::Character {
class EnemyArcherDoubleArrow;
}

// A row of archers behind hinged covers, which a helmsman opens for each volley. He is the first of its characters.
// Without him or his wheel the covers stay open.
class EnemyIslandBatteryArcher : public Logic::Weapon::EnemyCharacter {
 public:
  using DoubleArcher = Logic::Character::EnemyArcherDoubleArrow;

  std::vector<Ref<DoubleArcher>> archers;
  std::vector<Ref<HingeJoint>> coversJoin;  // each archer's, beside its part
  Ref<WeaponPart> steer;
  float minTimeCoverOpen = 0, maxTimeCoverOpen = 0.2f;  // the pause before a cover moves
  float overrideProjectileDamageMultiplier = 1;
  std::vector<float> delayShoot{0.1f, 0.3f, 0.5f};  // dealt out to the archers anew for each volley
  FIELDS(EnemyIslandBatteryArcher, EnemyCharacter, archers, coversJoin, steer, minTimeCoverOpen, maxTimeCoverOpen,
         overrideProjectileDamageMultiplier, delayShoot)

  void InitializeWeapon(Ref<Logic::Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void StartWeaponAI() override;
  void WeaponDestroyed() override;
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject&) override {}
  void CharacterKilled(Logic::Character::CharacterBase& character) override;
  void OnCharacterFrozen() override;
  void OnCharacterUnFrozen() override;

  void OnFrame() override;

 private:
  static constexpr JointMotor shutterOpening{200, 20000}, shutterClosing{-200, 20000};

  Routine Volleys();
  Routine OpenCover(size_t i);
  Routine ReleaseVolley();
  Routine CloseCover(size_t i);
  Routine BeforeCoverMoves();
  Routine UntilAble();
  Routine WhileInBubble();
  void OpenAllCovers();
  void SetHelmSpeed(float speed);
  bool IsCoverWhole(size_t i) const;
  bool AreArchersKilled() const;
  Ref<DoubleArcher> ArcherBehind(size_t cover) const;
  Logic::Character::CharacterBase& Helmsman() const;

  RoutineHandle volleys;
  bool isArcherFlip = false;
};
