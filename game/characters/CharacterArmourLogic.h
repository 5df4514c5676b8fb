#pragma once
#include "runtime/object/Ref.h"

class ArmourModuleBase;
class ClothesSetData;
enum class ArmourType : int;
enum class CharacterBodyRegion : int;

namespace Logic::Character {

class CharacterBase;
class CharacterClothes;

// What the player's clothes do for a stickman: each piece protects a little, and a whole suit of armour has a power.
class CharacterArmourLogic {
 public:
  explicit CharacterArmourLogic(CharacterBase* character) : character(character) {}

  Ref<ArmourModuleBase> ActiveArmour;
  float frozenProtectionPercent = 0, splashDamageProtectionPercent = 0;

  // The share that is taken off: never all.
  float FrozenProtectionMultiplier() { return ShareOf(frozenProtectionPercent); }
  float SplashDamageProtectionMultiplier() { return ShareOf(splashDamageProtectionPercent); }
  void FillFrozenProtectionPercents(const CharacterClothes& clothes);
  void FillDamageProtectionPercents(const CharacterClothes& clothes);

  // Each gives him its power if he wears the whole suit.
  void ResetActiveArmour() { ActiveArmour = nullptr; }
  void SetGhostProtectionArmourDuration(const CharacterClothes& clothes);
  void SetTeslaProtectionArmourDuration(const CharacterClothes& clothes);
  void SetNinjaArmour(const CharacterClothes& clothes);
  void SetAnubisArmour(const CharacterClothes& clothes);
  void SetThothArmour(const CharacterClothes& clothes);
  void SetPaladinArmour(const CharacterClothes& clothes);

  static int GetEquipedClotheSetIndex(CharacterBodyRegion region);
  int GetAmountOfArmourClothesParts(ArmourType armourType) const;  // -1 without clothes
  int GetArmourIndex(ArmourType type) const;                       // of a set that he wears a piece of; else -1
  static bool IsAllowedScenes();

 private:
  static float ShareOf(float& percent);
  Ref<ClothesSetData> WornSuit(ArmourType type) const;
  template <class Module>
  Ref<Module> Activate(ArmourType type, const CharacterClothes& clothes);

  CharacterBase* character;  // who holds it
};

}  // namespace Logic::Character
