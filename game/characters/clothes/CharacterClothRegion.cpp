/*
 * Chooses the sprites for one body region, puts them on its renderers and returns the hit points
 * they add. A piece counts only if it has exactly one sprite for each entry in clothes; otherwise
 * it adds nothing when worn through Wear. Player clothes go to the parts that can be knocked off,
 * if there are any, and otherwise straight to the renderers, as the archer's do. Previews change
 * sprites alone and keep the old ones until they are cancelled.
 */
#include "game/characters/clothes/CharacterClothRegion.h"

#include "game/characters/clothes/CharacterClothesPart.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/core/util/helper/Helper.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/data/records/level/BonusLevelData.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

namespace Logic::Character {

using Global::ClothesManager;

float CharacterClothRegion::EquipPlayerClothes() {
  Piece piece = PlayersPiece();
  if (clothesParts.empty()) return Wear(piece.sprites) ? piece.hitPoints : 0;
  // A piece that does not fit leaves the present clothes alone, but an empty one goes on and
  // strips every part.
  if (!piece.sprites.empty() && !Fits(piece.sprites)) return 0;

  // Gives null past the end, so parts without a sprite of their own become bare.
  auto sprite = [&](size_t i) { return i < piece.sprites.size() ? piece.sprites[i] : nullptr; };
  for (size_t i = 0; i < clothesParts.size(); i++) {
    // On the body the next sprite is the cloak: with one part and two sprites, sprite 0 is the
    // armour and sprite 1 the cloak.
    Ref<Sprite> cloak = region == CharacterBodyRegion::Body ? sprite(i + 1) : nullptr;
    clothesParts[i]->ResetClothesPart();  // it may have been knocked off in his last life
    clothesParts[i]->SetClothesSprite(sprite(i), piece.arrowProtection, cloak);
  }
  return piece.sprites.empty() ? 0 : piece.hitPoints;
}

CharacterClothRegion::Piece CharacterClothRegion::PlayersPiece() const {
  Piece piece;
  // On a bonus level the lent set replaces his own clothes; if it lends none he stays bare. The
  // shop shows his own even then, and multiplayer gives him none.
  if (InitController::UseBonusLevelOverridedSettings() && !IsActiveScene(SceneIndex::ShopScene)) {
    if (Ref<ClothesSetData> lent = InitController::instance->LoadBonusLevelData()->GetClothesSetByRegion(region)) {
      piece.sprites = lent->GetSpriteForClothesPart(region, piece.hitPoints);
      piece.arrowProtection = lent->GetArrowProtectionLevel(region);
    }
  } else if (ClothesManager::instance && !Helper::IsMultiplayer()) {
    piece.sprites = ClothesManager::instance->GetPlayerClothSet(region, piece.hitPoints);
    if (!piece.sprites.empty()) piece.arrowProtection = ClothesManager::instance->GetArrowProtectionLevel(region);
  }
  return piece;
}

float CharacterClothRegion::EquipPlayerBuyCloth(int index) {
  float hp = 0;
  // The lookup fills hp before Wear runs, so hp is ready when the result is chosen.
  return Wear(ClothesManager::instance->GetPlayerClothSet(region, index, hp)) ? hp : 0;
}

float CharacterClothRegion::EquipEnemyArcher(int upgrade) {
  float hp = 0;
  return Wear(ClothesManager::instance->GetEnemyArcherClothSet(region, upgrade, hp)) ? hp : 0;
}

float CharacterClothRegion::EquipEnemySpearman(int upgrade) {
  float hp = 0;
  // Unlike the archer, he also has pieces of his own to hide while the set is on.
  return WearInPlaceOfOwn(ClothesManager::instance->GetEnemySpearmanClothSet(region, upgrade, hp)) ? hp : 0;
}

float CharacterClothRegion::EquipEnemyGiant(int upgrade) {
  float hp = 0;
  return WearInPlaceOfOwn(ClothesManager::instance->GetEnemyGiantClothSet(region, upgrade, hp)) ? hp : 0;
}

void CharacterClothRegion::EquipSet(Ref<ClothesSetData> setData, float& healthIncrement) {
  healthIncrement = 0;
  // A null set becomes an empty list, which undresses him and shows his own pieces again.
  WearInPlaceOfOwn(setData ? setData->GetSpriteForClothesPart(region, healthIncrement) : Sprites());
}

bool CharacterClothRegion::Fits(const Sprites& sprites) const {
  if (sprites.size() != clothes.size()) GameMessages::Report("Clothes and sprites lengths are not equal!");
  return sprites.size() == clothes.size();
}

bool CharacterClothRegion::Wear(const Sprites& sprites) {
  // False has two meanings here: an empty list has cleared the renderers, while one that does not
  // fit has left them untouched.
  if (!sprites.empty() && !Fits(sprites)) return false;
  for (size_t i = 0; i < clothes.size(); i++) clothes[i]->sprite = sprites.empty() ? nullptr : sprites[i];
  return !sprites.empty();
}

bool CharacterClothRegion::WearInPlaceOfOwn(const Sprites& sprites) {
  bool isWorn = Wear(sprites);
  // After a misfit the old sprites are still on, so they are cleared before his own pieces are
  // shown.
  if (!isWorn) Wear({});
  for (const Ref<SceneObject>& own : needToDisable) own->SetActive(!isWorn);
  return isWorn;
}

void CharacterClothRegion::PreviewPlayerSprites(CharacterBodyRegion previewed, Ref<ClothesSetData> set) {
  if (previewed != region || !set) return;
  // After one preview upon another it is still his own clothes that come back.
  if (oldClothSprites.empty())
    for (const Ref<CharacterClothesPart>& part : clothesParts) oldClothSprites.push_back(part->clothesSprite->sprite);
  // The hit points are needed only for the call; a preview does not change his health.
  float hp = 0;
  ShowOnClothesParts(set->GetSpriteForClothesPart(region, hp));
}

// Emptying the store lets the next preview save afresh. Without a preview the list is empty and
// nothing changes.
void CharacterClothRegion::CancelClothPreview() { ShowOnClothesParts(std::exchange(oldClothSprites, {})); }

void CharacterClothRegion::ShowOnClothesParts(const Sprites& sprites) {
  for (size_t i = 0; i < std::min(sprites.size(), clothesParts.size()); i++)
    clothesParts[i]->ChangeJustSprite(sprites[i]);
}

}  // namespace Logic::Character
