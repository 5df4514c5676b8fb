#pragma once
#include "game/data/records/CharacterBodyRegion.h"
#include "runtime/object/Component.h"

class ClothesSetData;
class Sprite;
class SpriteRenderer;

namespace Logic::Character {

class CharacterClothesPart;

// Where a stickman wears one piece of a set. Whatever dresses it gives the hit points that the piece adds.
class CharacterClothRegion : public Component {
 public:
  CharacterBodyRegion region = CharacterBodyRegion::Body;
  std::vector<Ref<SpriteRenderer>> clothes;             // one for each sprite that a set has here, in its order
  std::vector<Ref<CharacterClothesPart>> clothesParts;  // those that can be knocked off
  std::vector<Ref<SceneObject>> needToDisable;          // what an enemy shows only while he is bare
  FIELDS(CharacterClothRegion, Component, region, clothes, clothesParts, needToDisable)

  float EquipPlayerClothes();
  float EquipPlayerBuyCloth(int index);
  float EquipEnemyArcher(int upgrade);
  float EquipEnemySpearman(int upgrade);
  float EquipEnemyGiant(int upgrade);
  void EquipSet(Ref<ClothesSetData> setData, float& healthIncrement);

  void PreviewPlayerSprites(CharacterBodyRegion previewed, Ref<ClothesSetData> set);
  void CancelClothPreview();

 private:
  using Sprites = std::vector<Ref<Sprite>>;
  struct Piece {
    Sprites sprites;
    float hitPoints = 0;
    int arrowProtection = 0;
  };

  Piece PlayersPiece() const;
  bool Fits(const Sprites& sprites) const;
  // Both say whether he wears them now.
  bool Wear(const Sprites& sprites);
  bool WearInPlaceOfOwn(const Sprites& sprites);
  void ShowOnClothesParts(const Sprites& sprites);

  Sprites oldClothSprites;
};

}  // namespace Logic::Character
