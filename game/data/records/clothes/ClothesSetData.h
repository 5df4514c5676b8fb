/*
 * Describes one set of clothes as plain data and gives each part its look, protection, price and
 * texts. Worn parts are named sprites in one shared atlas, while shop icons have atlas names of
 * their own; the small getters turn these names into sprites at each call. Callers that handle a
 * part by its region use the methods that take a CharacterBodyRegion, which choose among the
 * fields and small getters. The fields are public and carry defaults, so a set that leaves some
 * out still has hp and costs.
 */
#pragma once
#include "game/core/caching/ResourcesPath.h"
#include "game/core/text/TextKey.h"
#include "game/data/records/NoProduct.h"
#include "game/data/records/clothes/ArmourSettingsBase.h"
#include "game/data/records/clothes/ArmourType.h"

// Declared with its underlying type, so methods can take a region by value without the enum's
// header; code that names a region has to include it.
enum class CharacterBodyRegion : int;
class Sprite;

// Values are single bits, so a set for both modes holds 1 | 2 = 3, and a further mode would take
// 4.
FLAGS(AvailableModes, Tower = 1, Tank = 2)

// A stickman's clothes: a part for up to five regions of his body, and for enemies a weapon and a shield.
// An atlas is a drawing, and a sprite's name the id of a group in it.
class ClothesSetData : public Asset {
 public:
  using Sprites = std::vector<Ref<Sprite>>;

  bool isIAPPurchase = false;
  PurchaseType purchaseType = noProduct;
  bool isSubscritpionReward = false;
  bool isSpecialItem = false;
  ArmourType armourType = ArmourType::None;
  // Shared by all the names below, from helmet to second shield, so a set's worn parts can't be
  // spread over several atlases.
  std::string atlasName;
  std::string helmetName, bodyName, leftShoulderName, rightShoulderName, leftGloveName, rightGloveName, leftLegName,
      rightLegName, leftBootName, rightBootName, cloakName, weaponName, weapon2Name, shieldName, shield2Name;
  int itemOpenLevel = 0;
  // The helmet, the body and the full set have an atlas each; shoulders, gloves and boots share
  // shopAtlasNameOther.
  std::string shopAtlasNameHelmet, shopAtlasNameBody, shopAtlasNameOther, shopAtlasNameFullSet;
  std::string shopHelmetName, shopBodyName, shopShouldersName, shopGlovesName, shopBootsName, shopFullSetName;
  // Only a path: the object is loaded when fullSetPreview() is called.
  ResourcesPath<SceneObject> fullSetPreviewPath;
  // Texts and defence values say shoulder and boots where the hp, hits and costs say arms and
  // legs; the region methods pair them up.
  TextKey fullSetDescriptionKey, helmetDescriptionKey, bodyDescriptionKey, shoulderDescriptionKey, gloveDescriptionKey,
      bootsDescriptionKey;
  TextKey fullSetNameKey, helmetItemNameKey, bodyItemNameKey, shoulderItemNameKey, gloveItemNameKey, bootsItemNameKey;
  // The set's value is stored by itself and not added up from the parts.
  float fullSetDefenceValue = 0, helmetDefenceValue = 0, bodyDefenceValue = 0, shoulderDefenceValue = 0,
        gloveDefenceValue = 0, bootsDefenceValue = 0;  // only what the shop shows
  // GetSpriteForClothesPart hands these out with the sprites of a region. For the full set it
  // gives 0, not the sum of 27.
  float helmHP = 7, bodyHP = 10, armsHP = 5, glovesHP = 2, legsHP = 3;
  float helmFrozenProtectPercent = 0, bodyFrozenProtectPercent = 0, armsFrozenProtectPercent = 0,
        glovesFrozenProtectPercent = 0, legsFrozenProtectPercent = 0;
  float helmSplashDamageProtectPercent = 0, bodySplashDamageProtectPercent = 0, armsSplashDamageProtectPercent = 0,
        glovesSplashDamageProtectPercent = 0, legsSplashDamageProtectPercent = 0;
  int helmHits = 0, bodyHits = 0, armsHits = 0, glovesHits = 0, legsHits = 0;  // arrows that the part withstands
  float helmGhostEffectDuration = 0, bodyGhostEffectDuration = 0, armsGhostEffectDuration = 0,
        glovesGhostEffectDuration = 0, legsGhostEffectDuration = 0;
  // The recharge leaves through the last argument of GetGhostEffectDuration; the radius has no
  // getter here.
  float ghostArmourRechargeDuration = 5, ghostRadius = 10;
  float teslaRadius = 0, teslaRechargeDuration = 0;
  float ninjaRechargeDuration = 0, ninjaDamage = 0;
  float anubisDamageMultiplier = 1;
  float skillsCooldownReducer = 0;
  // The base type has no values of its own, so a reader must turn this into the type that fits the
  // power, such as ArmourSettings_Paladin.
  Ref<ArmourSettingsBase> armourSettings;
  int helmCost = 300, bodyCost = 500, armsCost = 200, glovesCost = 100, legsCost = 400;
  // Tower alone by default, so a set for tanks has to say so.
  AvailableModes availableInModes = AvailableModes::Tower;
  // Names each data member above, so one that is renamed has to be renamed here too.
  FIELDS(ClothesSetData, Asset, isIAPPurchase, purchaseType, isSubscritpionReward, isSpecialItem, armourType, atlasName,
         helmetName, bodyName, leftShoulderName, rightShoulderName, leftGloveName, rightGloveName, leftLegName,
         rightLegName, leftBootName, rightBootName, cloakName, weaponName, weapon2Name, shieldName, shield2Name,
         itemOpenLevel, shopAtlasNameHelmet, shopAtlasNameBody, shopAtlasNameOther, shopAtlasNameFullSet,
         shopHelmetName, shopBodyName, shopShouldersName, shopGlovesName, shopBootsName, shopFullSetName,
         fullSetPreviewPath, fullSetDescriptionKey, helmetDescriptionKey, bodyDescriptionKey, shoulderDescriptionKey,
         gloveDescriptionKey, bootsDescriptionKey, fullSetNameKey, helmetItemNameKey, bodyItemNameKey,
         shoulderItemNameKey, gloveItemNameKey, bootsItemNameKey, fullSetDefenceValue, helmetDefenceValue,
         bodyDefenceValue, shoulderDefenceValue, gloveDefenceValue, bootsDefenceValue, helmHP, bodyHP, armsHP, glovesHP,
         legsHP, helmFrozenProtectPercent, bodyFrozenProtectPercent, armsFrozenProtectPercent,
         glovesFrozenProtectPercent, legsFrozenProtectPercent, helmSplashDamageProtectPercent,
         bodySplashDamageProtectPercent, armsSplashDamageProtectPercent, glovesSplashDamageProtectPercent,
         legsSplashDamageProtectPercent, helmHits, bodyHits, armsHits, glovesHits, legsHits, helmGhostEffectDuration,
         bodyGhostEffectDuration, armsGhostEffectDuration, glovesGhostEffectDuration, legsGhostEffectDuration,
         ghostArmourRechargeDuration, ghostRadius, teslaRadius, teslaRechargeDuration, ninjaRechargeDuration,
         ninjaDamage, anubisDamageMultiplier, skillsCooldownReducer, armourSettings, helmCost, bodyCost, armsCost,
         glovesCost, legsCost, availableInModes)

  // As it is worn
  Ref<Sprite> helmet() const { return Find(atlasName, helmetName); }
  Ref<Sprite> body() const { return Find(atlasName, bodyName); }
  Ref<Sprite> leftShoulder() const { return Find(atlasName, leftShoulderName); }
  Ref<Sprite> rightShoulder() const { return Find(atlasName, rightShoulderName); }
  Ref<Sprite> leftGlove() const { return Find(atlasName, leftGloveName); }
  Ref<Sprite> rightGlove() const { return Find(atlasName, rightGloveName); }
  Ref<Sprite> leftLeg() const { return Find(atlasName, leftLegName); }
  Ref<Sprite> rightLeg() const { return Find(atlasName, rightLegName); }
  Ref<Sprite> leftBoot() const { return Find(atlasName, leftBootName); }
  Ref<Sprite> rightBoot() const { return Find(atlasName, rightBootName); }
  Ref<Sprite> cloak() const { return Find(atlasName, cloakName); }
  Ref<Sprite> weapon() const { return Find(atlasName, weaponName); }
  Ref<Sprite> weapon2() const { return Find(atlasName, weapon2Name); }
  Ref<Sprite> shield() const { return Find(atlasName, shieldName); }
  Ref<Sprite> shield2() const { return Find(atlasName, shield2Name); }
  // Writes hp in every case: the part's value, or 0 where the region has no worn sprites.
  Sprites GetSpriteForClothesPart(CharacterBodyRegion region, float& hp) const;
  Sprites GetBodySprites(float& hp) const;    // body, cloak
  Sprites GetHelmetSprites(float& hp) const;  // helmet
  Sprites GetArmsSprites(float& hp) const;    // left and right shoulder
  Sprites GetLegsSprites(float& hp) const;    // left and right boot, left and right leg
  Sprites GetGlovesSprites(float& hp) const;  // left and right glove
  // The same sprite is the second entry of GetBodySprites.
  Ref<Sprite> GetCloakSprites() const { return cloak(); }
  Ref<Sprite> GetWeaponSprite() const { return weapon(); }
  int GetArrowProtectionLevel(CharacterBodyRegion region) const;
  void GetGhostEffectDuration(float& body, float& helm, float& arms, float& gloves, float& legs,
                              float& durationReload) const;
  void GetFrozenProtectionPercents(float& body, float& helm, float& arms, float& gloves, float& legs) const;
  void GetSplashDamageProtectionPercents(float& body, float& helm, float& arms, float& gloves, float& legs) const;

  // In the shop
  Ref<Sprite> shopHelmet() const { return Find(shopAtlasNameHelmet, shopHelmetName); }
  Ref<Sprite> shopBody() const { return Find(shopAtlasNameBody, shopBodyName); }
  Ref<Sprite> shopShoulders() const { return Find(shopAtlasNameOther, shopShouldersName); }
  Ref<Sprite> shopGloves() const { return Find(shopAtlasNameOther, shopGlovesName); }
  Ref<Sprite> shopBoots() const { return Find(shopAtlasNameOther, shopBootsName); }
  Ref<Sprite> shopFullSet() const { return Find(shopAtlasNameFullSet, shopFullSetName); }
  // Null for a region outside the six that have an icon.
  Ref<Sprite> GetSpriteForIconPart(CharacterBodyRegion region) const;
  Ref<Sprite> GetBodyIcon() const { return shopBody(); }
  Ref<Sprite> GetHelmetIcon() const { return shopHelmet(); }
  Ref<Sprite> GetArmsIcon() const { return shopShoulders(); }
  Ref<Sprite> GetLegsIcon() const { return shopBoots(); }
  Ref<Sprite> GetGlovesIcon() const { return shopGloves(); }
  // What has no icon can't be owned.
  bool HasPart(CharacterBodyRegion region) const;
  // Asks for the object at each call; this class keeps no reference to it.
  Ref<SceneObject> fullSetPreview() const { return fullSetPreviewPath.LoadFromResources(); }
  Ref<SceneObject> GetPrefabPreview(CharacterBodyRegion region) const;
  float GetShopDefenceValue(CharacterBodyRegion region) const;
  int GetCostClothPart(CharacterBodyRegion region) const;
  int GetBodyCost() const { return bodyCost; }
  int GetHelmetCost() const { return helmCost; }
  int GetArmsCost() const { return armsCost; }
  int GetGlovesCost() const { return glovesCost; }
  int GetLegsCost() const { return legsCost; }
  // With the default costs this is 500 + 300 + 200 + 400 + 100 = 1500.
  int GetTotalCost() const { return bodyCost + helmCost + armsCost + legsCost + glovesCost; }
  std::string GetTotalCostString() const;
  std::string GetDescriptionClothPart(CharacterBodyRegion region) const;
  std::string GetItemKeyForClothPart(CharacterBodyRegion region) const;
  // A set without a name of its own goes by its body part's name; that key may be empty as well.
  std::string GetFullSetNameKey() const { return fullSetNameKey.empty() ? bodyItemNameKey : fullSetNameKey; }

 private:
  // Every sprite getter above ends here. It's defined in the source file, so this header needn't
  // know the clothes manager.
  static Ref<Sprite> Find(const std::string& atlas, const std::string& name);
};
