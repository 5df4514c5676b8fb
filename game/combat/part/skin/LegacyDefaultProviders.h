#pragma once
#include <functional>
#include "game/combat/part/skin/IWeaponPartHealthScalerProvider.h"
#include "game/combat/part/skin/IWeaponPartSpriteProvider.h"

enum class GameSide : int;
class BonusLevelData;
namespace Logic::Weapon {
class WeaponGeneric;
}

// The look and strength of parts that were given no provider: they come from their weapon's record.
namespace Logic::Part {

// The level that is played, if it lends the player its own weapon.
Ref<BonusLevelData> LentWeaponLevel();

// Each is 1 where the record is missing.
float PlayerHealthFactor();                 // of the weapon that he fights with
float PlayerHealthFactor(int weaponIndex);  // at his upgrade of it
float EnemyHealthFactor(const Weapon::WeaponGeneric& unit);

Ref<Sprite> OwnedWeaponSprite(int weaponIndex, int spriteIndex);  // at the player's upgrade of it
bool TryWearEnemySprite(WeaponPart& part, const Weapon::WeaponGeneric& unit);

class LegacyDefaultPlayerWeaponReskinner : public IWeaponPartSpriteProvider {
 public:
  Ref<Sprite> GetBrokenPartSpriteFor(const IWeaponPartSpriteIndexProvider& part) override;
  Ref<Sprite> GetFullPartSpriteFor(const IWeaponPartSpriteIndexProvider& part) override;
  bool TrySetSpriteTo(WeaponPart& part) override;
};

class LegacyDefaultEnemyWeaponReskinner : public IWeaponPartSpriteProvider {
 public:
  explicit LegacyDefaultEnemyWeaponReskinner(Ref<Weapon::WeaponGeneric> weaponBase) : weaponBase(weaponBase) {}
  Ref<Sprite> GetBrokenPartSpriteFor(const IWeaponPartSpriteIndexProvider&) override { return nullptr; }
  Ref<Sprite> GetFullPartSpriteFor(const IWeaponPartSpriteIndexProvider&) override { return nullptr; }
  bool TrySetSpriteTo(WeaponPart& part) override;

 private:
  Ref<Weapon::WeaponGeneric> weaponBase;
};

class LegacyDefaultPlayerWeaponHealthScaler : public IWeaponPartHealthScalerProvider {
 public:
  float GetHealthScalerFor(const WeaponPart&) override { return PlayerHealthFactor(); }
};

class LegacyDefaultEnemyWeaponHealthScaler : public IWeaponPartHealthScalerProvider {
 public:
  explicit LegacyDefaultEnemyWeaponHealthScaler(Ref<Weapon::WeaponGeneric> weaponBase) : weaponBase(weaponBase) {}
  float GetHealthScalerFor(const WeaponPart&) override;

 private:
  Ref<Weapon::WeaponGeneric> weaponBase;
};

}  // namespace Logic::Part
