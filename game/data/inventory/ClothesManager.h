#pragma once
#include "game/core/util/Singleton.h"
#include "game/data/progress/SavedInt.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/shop/clothes/IClothesManagerSpritesContainer.h"

class ResourcesClothesManagerSpritesContainer;

namespace Logic::Global {

// Which parts of which sets the player owns and wears, and what enemies and crews wear at each upgrade.
// A set's index is its place in clothesSets, a region's its place in regionsToEquip.
class ClothesManager : public Singleton<ClothesManager> {
 public:
  using Sprites = ClothesSetData::Sprites;
  static constexpr int unequipedItem = NoItem;
  static constexpr const char* setsSaveString = "clotheSet_";
  static constexpr const char* equipedSetsSaveString = "equipedCloth_";

  static inline bool EquippingEnabled = true;

  Ref<ResourcesClothesManagerSpritesContainer> fallbackSpritesContainer;
  std::vector<Ref<ClothesSetData>> clothesSets;
  std::vector<Ref<ClothesSetData>> archerClothesSet, spearmanClothesSet, giantClothesSet, towerWeaponRepairer;
  std::vector<CharacterBodyRegion> regionsToEquip;
  FIELDS(ClothesManager, Singleton, fallbackSpritesContainer, clothesSets, archerClothesSet, spearmanClothesSet,
         giantClothesSet, towerWeaponRepairer, regionsToEquip)

  // Until its first frame it knows nothing of the player.
  Event<> Initialized;
  bool IsInitialized() const { return isInitialized; }

  // A scene's own container is asked before the packaged one.
  static IClothesManagerSpritesContainer& SpritesContainer();
  static void SetSpritesContainer(Ref<IClothesManagerSpritesContainer> container) { spritesContainer = container; }

  void OnStart() override;
  void SaveAllData();
  void OverwriteClothesData(const std::vector<int>& selected, const std::vector<int>& body,
                            const std::vector<int>& helmet, const std::vector<int>& shoulders,
                            const std::vector<int>& boots, const std::vector<int>& gloves);

  // Finding sets and regions
  int GetTotalClothesSetsCount() const { return static_cast<int>(clothesSets.size()); }
  int GetTotalClothesSlotsCount() const { return static_cast<int>(regionsToEquip.size()); }
  int GetRegionIndex(CharacterBodyRegion region) const { return FirstIndexOf(regionsToEquip, region); }
  CharacterBodyRegion GetBodyTypeByIndex(int regionIndex) const { return regionsToEquip.at(regionIndex); }
  int GetClothesSetIndex(Ref<ClothesSetData> set) const { return FirstIndexOf(clothesSets, set); }  // or -1
  int DataToIndex(Ref<ClothesSetData> set) const;                                                   // or 999
  bool TryDataToIndex(Ref<ClothesSetData> set, int& index) const;
  Ref<ClothesSetData> IndexToData(int setIndex) const;
  Ref<ClothesSetData> GetArmourData(ArmourType type) const;

  // Owning: 1 or 0, and -1 for what is not listed. Prices are the caller's to take.
  int GetClothesProgress(int setIndex, CharacterBodyRegion region) const;
  int GetClothesProgress(Ref<ClothesSetData> set, CharacterBodyRegion region) const;
  int GetAnyFromSetIsBought(Ref<ClothesSetData> set) const;  // 1 or -1
  std::vector<int> GetAllClothesProgressForRegion(CharacterBodyRegion region) const;
  std::vector<int> GetAllClothesProgressForRegion(int regionIndex) const;
  std::vector<int> GetAllClothesProgressForSet(int setIndex) const { return setsProgress.at(setIndex); }
  int GetBoughtCountInRegion(int regionIndex) const;
  void BuyArmour(int setIndex, CharacterBodyRegion region, bool isPrize);
  void BuyArmour(Ref<ClothesSetData> set, CharacterBodyRegion region);  // and puts it on
  void BuyEntireSet(Ref<ClothesSetData> set, bool autoEquip);
  void BuySetElementWithEquip(Ref<ClothesSetData> set, CharacterBodyRegion region, bool autoEquip);
  void ResetArmour(Ref<ClothesSetData> set, CharacterBodyRegion region);

  // Wearing
  bool SetEquipedClothe(CharacterBodyRegion region, int setIndex, bool needSound);  // false when nothing has changed
  void SetEquipedClothe(int regionIndex, int setIndex);                             // without saving
  int GetEquipedClotheSetIndex(CharacterBodyRegion region) const;                   // in the castle
  int GetEquippedIndex(CharacterBodyRegion region) const;  // in the castle or on the tank, as the scene has it
  std::vector<int> GetAllEquipedSets() const { return setsEquiped; }
  // Where nothing is worn there are no sprites, and hp is -1.
  Sprites GetPlayerClothSet(CharacterBodyRegion region, float& hp) const;
  Sprites GetPlayerClothSet(CharacterBodyRegion region, int setIndex, float& hp) const;
  Ref<Sprite> GetPlayerCloack(int setIndex) const { return Set(setIndex).GetCloakSprites(); }
  int GetArrowProtectionLevel(CharacterBodyRegion region) const;

  // For the shop
  int GetCostCloth(CharacterBodyRegion region, int setIndex) const;  // of a full set: what is still missing
  float GetDefenceValueForShop(CharacterBodyRegion region, int setIndex, bool checkActive) const;
  int GetItemOpenLevel(int setIndex) const { return Set(setIndex).itemOpenLevel; }
  bool NeedIAPBought(int setIndex) const { return Set(setIndex).isIAPPurchase; }
  bool IsSpecialItem(int setIndex) const { return Set(setIndex).isSpecialItem; }
  PurchaseType GetPurchaseType(int setIndex) const { return Set(setIndex).purchaseType; }
  bool IsIAPBought(int setIndex) const;
  Ref<Sprite> GetClothSet(CharacterBodyRegion region, int setIndex) const {
    return Set(setIndex).GetSpriteForIconPart(region);
  }
  Sprites GetAllSetIcons(int setIndex) const;
  Ref<SceneObject> GetClothPreview(CharacterBodyRegion region, int setIndex) const {
    return Set(setIndex).GetPrefabPreview(region);
  }
  std::string GetClothDescription(CharacterBodyRegion region, int setIndex) const {
    return Set(setIndex).GetDescriptionClothPart(region);
  }
  std::string GetClothItemKey(CharacterBodyRegion region, int setIndex) const {
    return Set(setIndex).GetItemKeyForClothPart(region);
  }

  // What the others wear
  Sprites GetEnemyArcherClothSet(CharacterBodyRegion region, int upgrade, float& hp) const {
    return archerClothesSet.at(upgrade)->GetSpriteForClothesPart(region, hp);
  }
  Sprites GetEnemySpearmanClothSet(CharacterBodyRegion region, int upgrade, float& hp) const {
    return spearmanClothesSet.at(upgrade)->GetSpriteForClothesPart(region, hp);
  }
  Sprites GetEnemyGiantClothSet(CharacterBodyRegion region, int upgrade, float& hp) const {
    return giantClothesSet.at(upgrade)->GetSpriteForClothesPart(region, hp);
  }
  Sprites GetTowerWeaponRepairerClothSet(CharacterBodyRegion region, int upgrade, float& hp) const {
    return towerWeaponRepairer.at(upgrade)->GetSpriteForClothesPart(region, hp);
  }
  Ref<Sprite> GetEnemySpearmanWeapon(int upgrade) const { return spearmanClothesSet.at(upgrade)->GetWeaponSprite(); }

 private:
  static inline Ref<IClothesManagerSpritesContainer> spritesContainer;

  const ClothesSetData& Set(int setIndex) const { return *clothesSets.at(setIndex); }
  int CheckedRegionIndex(CharacterBodyRegion region) const;  // reports one that can't be equipped
  std::vector<CharacterBodyRegion> PartsOf(int setIndex) const;
  int WornFullSet() const;
  void SetOwned(int setIndex, int regionIndex, int owned);  // and saves it
  void SaveEquiped(int regionIndex);
  void OnSceneLoadingRequested(const std::string& sceneName);

  std::vector<std::vector<int>> setsProgress;  // by set, then by region
  std::vector<int> setsEquiped;                // by region
  bool isInitialized = false;
};

}  // namespace Logic::Global
