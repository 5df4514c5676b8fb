/*
 * Gives a crew of characters the face of an enemy weapon: the spawner writes name, upgrade,
 * cooldown and stupid flag into it, and derived kinds read them back when they spawn or start
 * their AI. The characters report their deaths here, and the count of the living decides when the
 * unit is lost.
 */
#pragma once
#include "game/enemies/framework/ICharacterInWeapon.h"
#include "game/enemies/framework/IEnemyWeapon.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Weapon {

// An enemy that is nothing but stickmen, who aim and shoot by themselves. It is lost with the last of them.
class EnemyCharacter : public WeaponGeneric, public IEnemyWeapon, public ICharacterInWeapon {
 public:
  std::vector<Ref<Character::CharacterBase>> characters;  // all below it, unless content names them
  FIELDS(EnemyCharacter, WeaponGeneric, characters)

  float MinCooldown = 0, MaxCooldown = 0;

  void InitializeWeapon(Ref<Global::LevelProjectileControll> projectileControl,
                        ::WeaponController& controller) override;
  void SpawnWeapon() override;
  void WeaponDestroyed() override;

  const std::string& CatapultName() const override { return catapultName; }
  // EnemyArcher reads this during SpawnWeapon, so a level set later reaches its crew only with the
  // next spawn.
  int CatapultUpgrade() const override { return catapultUpgrade; }
  bool WeaponIsStupid() const override { return weaponIsStupid; }
  void SetCatapultName(const std::string& name) override { catapultName = name; }
  void SetCatapultUpgrade(int level) override { catapultUpgrade = level; }
  // Takes a finished yes or no; no chance is rolled here. EnemyArcher hands it to its crew in
  // StartWeaponAI, so it must be set before that.
  void SetWeaponStupidChance(bool isStupid) override { weaponIsStupid = isStupid; }
  void SetWeaponCooldown(float min, float max) override;
  void StartWeaponAI() override {}

  // Refers to the live list, not a copy. The dead stay in it, so its size is not the number of the
  // living.
  const std::vector<Ref<Character::CharacterBase>>& GetAllCharacters() const override { return characters; }
  void CharacterKilled(Character::CharacterBase& character) override;

 protected:
  ExtraValuesCollection* InternalDamageMultipliers() override { return &damageMultipliers; }

  // Filled from the size of the crew at each spawn, then counted down by CharacterKilled.
  int currentCharacterCount = 0;  // alive
  bool characterEnabled = false;

 private:
  std::string catapultName;
  int catapultUpgrade = 0;
  bool weaponIsStupid = false;
  ExtraValuesCollection damageMultipliers;
};

}  // namespace Logic::Weapon
