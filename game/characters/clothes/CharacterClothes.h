#pragma once
#include "runtime/object/Component.h"
#include "runtime/object/Event.h"

class ClothesSetData;
enum class CharacterBodyRegion : int;

namespace Logic::Character {

class CharacterClothRegion;

// A stickman's wardrobe. Whatever dresses him gives the hit points that the clothes add.
class CharacterClothes : public Component {
 public:
  struct EquipEventArgs {
    Ref<ClothesSetData> setData;
    float additionalHealth = 0;
  };

  std::vector<Ref<ClothesSetData>> clothesSet;     // his own, by upgrade
  std::vector<Ref<CharacterClothRegion>> regions;  // all below him, unless content names them
  FIELDS(CharacterClothes, Component, clothesSet, regions)

  Event<EquipEventArgs> Equipped;

  float EquipPlayerClothes();
  float EquipEnemyArcherClothes(int upgrade);
  float EquipEnemySpearmanClothes(int upgrade);
  float EquipEnemyClothes(const std::string& name, int upgrade);  // of crews, only the giant's is dressed
  Ref<ClothesSetData> GetClothesSet(int upgrade) const;           // the nearest that he has
  void EquipClothes(Ref<ClothesSetData> setData, float& healthIncrement);
  Ref<ClothesSetData> EquippedSet() const { return equippedSet; }

  void PreviewPlayerClothes(CharacterBodyRegion region, Ref<ClothesSetData> data);
  void CancelPreviewPlayerClothes();

  void OnCreated() override;

 private:
  template <class Equip>
  float DressAll(Equip equip);

  Ref<ClothesSetData> equippedSet;
};

}  // namespace Logic::Character
