#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IEnemyActions.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/IStandingEntity.h"
#include "game/enemies/framework/WeaponGeneric.h"
#include "game/enemies/modules/IUniversalWeaponBase.h"

namespace Logic::Weapon {

using UniversalWeapon::UniversalWeaponBase;

// The usual enemy: parts, a crew and weapon modules, all found below it. It begins to shoot when it comes into view,
// and is lost with a critical part, its last stickman or its last module.
// What it is made of stands in its template; a kind derives from this only for what is particular to it.
class SimpleWeaponGeneric : public WeaponGeneric,
                            public IEnemyWeapon,
                            public ICharacterInWeapon,
                            public UniversalWeapon::IUniversalWeaponBase,
                            public IEnemyActions,
                            public IStandingEntity {
 public:
  std::vector<Ref<Character::CharacterBase>> weaponCharacters;  // all below it, unless content names them
  bool isStartShootingWhenVisible = true;
  bool isDestroyAfterWeaponsDestroyed = true;
  bool isDestroyAfterCharacterDead = true;
  FIELDS(SimpleWeaponGeneric, WeaponGeneric, weaponCharacters, isStartShootingWhenVisible,
         isDestroyAfterWeaponsDestroyed, isDestroyAfterCharacterDead)

  // Its life
  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;
  void DestroyEntity() override;
  bool IsDestroyed() const override { return isDestroyed; }
  virtual void GameEnded(bool isWin);
  void GameContinued() { isGameEnded = false; }  // its modules go on by themselves
  Event<>& onInitialized() override { return initialized; }
  Event<>& onSpawned() override { return spawned; }
  Event<>& onDestroyed() override { return lost; }
  Transform& EntityTransform() override { return transform; }

  // Told by its level
  const std::string& CatapultName() const override { return catapultName; }
  int CatapultUpgrade() const override { return catapultUpgrade; }
  bool WeaponIsStupid() const override { return weaponIsStupid; }
  void SetCatapultName(const std::string& name) override;
  void SetCatapultUpgrade(int level) override;
  void SetWeaponStupidChance(bool isStupid) override { weaponIsStupid = isStupid; }
  void SetWeaponCooldown(float /*min*/, float /*max*/) override {}  // each module has its own
  void StartWeaponAI() override {}                                  // it waits until it is in view

  // Its parts
  void PartDestroyed(bool isCritical) override;
  void OnHitPart(WeaponPart&, float /*hitForce*/) override {}
  void LauncherDestroyed(SceneObject& launcher) override;
  void OnPartFrozen(WeaponPart& part) override;
  void OnPartUnFrozen(WeaponPart& part) override;
  virtual void SetInvulnerabilityToParts(bool status, const std::vector<Ref<SceneObject>>& expectParts = {});

  // Its crew
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return weaponCharacters; }
  void CharacterKilled(Character::CharacterBase& character) override;
  void OnCharacterBeganDansing(Character::CharacterBase& character) override;
  void OnCharacterFinishedDansing(Character::CharacterBase& character) override;

  // Its modules
  const std::vector<Ref<UniversalWeaponBase>>& Weapons() const { return listOfWeapons; }
  void StartShooting();
  void StopShooting();  // in mid-cycle
  void StopShooting(const std::string& weaponName);
  void ForceStartShooting() { StartShooting(); }
  void ForceStopShooting() { StopShooting(); }
  void SetAllWeaponSuperAccuracy();
  bool CheckAllWeaponsDestroyed() const;
  Ref<WeaponGeneric> GetWeaponGeneric() override;  // for one form of a mixed unit, the whole
  bool IsMirrored() const override;
  bool IsGameEnded() const override { return isGameEnded; }
  bool IsBaseWeaponDestroyed() const override { return IsDestroyed(); }

  bool CheckShowed() const;
  bool IsInScreen() const { return CheckShowed(); }

  void OnEnabled() override;
  void OnDisabled() override;
  void OnFrame() override;

 protected:
  virtual void OnEnemyFirstShow();
  // Whether it can still harm the player without its modules, as by ramming him. If not, it is lost with them.
  virtual bool FightsOnDisarmed() const { return false; }
  void BreakHeart();  // it ends as if that had been shot
  ExtraValuesCollection* InternalDamageMultipliers() override;

  std::vector<Ref<UniversalWeaponBase>> listOfWeapons;
  int currentWeaponCharacters = 0;  // alive
  bool isShowed = false;            // in this life
  bool isGameEnded = false;

 private:
  void InitializeMover();
  bool SurvivesItsCrew() const;
  bool HasBossMusic() const;
  template <class Call>
  void EachModule(Call call);

  std::string catapultName;
  int catapultUpgrade = 0;
  bool weaponIsStupid = false;
  Event<> initialized, spawned, lost;
  ExtraValuesCollection damageMultipliers;
};

}  // namespace Logic::Weapon
