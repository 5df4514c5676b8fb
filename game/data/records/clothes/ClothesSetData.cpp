/*
 * Answers questions about one region of a set by putting the set's fields, or pointers to its
 * getters, into a small table and picking the entry for that region. Worn sprites and shop icons
 * both end in Find, which asks the sprite container on each call; nothing is kept here. A region
 * without an entry yields an empty value: no sprite, 0 or an empty string.
 */
#include "game/data/records/clothes/ClothesSetData.h"

#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/CharacterBodyRegion.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/text/Format.h"

namespace {
// Values are given in the order of the members: body, head, arms, legs, gloves, full set. An entry
// left out is value-initialised, so a table of five gives null or 0 for the full set.
template <class T>
struct ByRegion {
  T body, head, arms, legs, gloves, fullSet{};

  T operator[](CharacterBodyRegion region) const {
    switch (region) {
      case CharacterBodyRegion::Body: return body;
      case CharacterBodyRegion::Head: return head;
      case CharacterBodyRegion::Arms: return arms;
      case CharacterBodyRegion::Legs: return legs;
      case CharacterBodyRegion::Gloves: return gloves;
      case CharacterBodyRegion::FullSet: return fullSet;
      default: return {};
    }
  }
};
}  // namespace

Ref<Sprite> ClothesSetData::Find(const std::string& atlas, const std::string& name) {
  return Logic::Global::ClothesManager::SpritesContainer().GetSprite(atlas, name);
}

ClothesSetData::Sprites ClothesSetData::GetSpriteForClothesPart(CharacterBodyRegion region, float& hp) const {
  using Set = ClothesSetData;
  auto get =
      ByRegion<Sprites (Set::*)(float&) const>{&Set::GetBodySprites, &Set::GetHelmetSprites, &Set::GetArmsSprites,
                                               &Set::GetLegsSprites, &Set::GetGlovesSprites}[region];
  // Cleared first, because a region without a getter, such as the full set, never writes it. For
  // the head the table yields GetHelmetSprites, which then sets helmHP, 7 by default.
  hp = 0;
  return get ? (this->*get)(hp) : Sprites();
}

// The list has two entries whatever the lookups find, so a caller can rely on their places.
ClothesSetData::Sprites ClothesSetData::GetBodySprites(float& hp) const {
  hp = bodyHP;
  return {body(), cloak()};
}

ClothesSetData::Sprites ClothesSetData::GetHelmetSprites(float& hp) const {
  hp = helmHP;
  return {helmet()};
}

ClothesSetData::Sprites ClothesSetData::GetArmsSprites(float& hp) const {
  hp = armsHP;
  return {leftShoulder(), rightShoulder()};
}

ClothesSetData::Sprites ClothesSetData::GetLegsSprites(float& hp) const {
  hp = legsHP;
  return {leftBoot(), rightBoot(), leftLeg(), rightLeg()};
}

ClothesSetData::Sprites ClothesSetData::GetGlovesSprites(float& hp) const {
  hp = glovesHP;
  return {leftGlove(), rightGlove()};
}

int ClothesSetData::GetArrowProtectionLevel(CharacterBodyRegion region) const {
  return ByRegion<int>{bodyHits, helmHits, armsHits, legsHits, glovesHits}[region];
}

// Gloves come before legs here, unlike in ByRegion, and all arguments are float references, so the
// compiler won't notice two that are swapped. The parameter body hides the method of that name.
void ClothesSetData::GetGhostEffectDuration(float& body, float& helm, float& arms, float& gloves, float& legs,
                                            float& durationReload) const {
  body = bodyGhostEffectDuration;
  helm = helmGhostEffectDuration;
  arms = armsGhostEffectDuration;
  gloves = glovesGhostEffectDuration;
  legs = legsGhostEffectDuration;
  durationReload = ghostArmourRechargeDuration;
}

void ClothesSetData::GetFrozenProtectionPercents(float& body, float& helm, float& arms, float& gloves,
                                                 float& legs) const {
  body = bodyFrozenProtectPercent;
  helm = helmFrozenProtectPercent;
  arms = armsFrozenProtectPercent;
  gloves = glovesFrozenProtectPercent;
  legs = legsFrozenProtectPercent;
}

void ClothesSetData::GetSplashDamageProtectionPercents(float& body, float& helm, float& arms, float& gloves,
                                                       float& legs) const {
  body = bodySplashDamageProtectPercent;
  helm = helmSplashDamageProtectPercent;
  arms = armsSplashDamageProtectPercent;
  gloves = glovesSplashDamageProtectPercent;
  legs = legsSplashDamageProtectPercent;
}

Ref<Sprite> ClothesSetData::GetSpriteForIconPart(CharacterBodyRegion region) const {
  using Set = ClothesSetData;
  auto get = ByRegion<Ref<Sprite> (Set::*)() const>{&Set::GetBodyIcon, &Set::GetHelmetIcon, &Set::GetArmsIcon,
                                                    &Set::GetLegsIcon, &Set::GetGlovesIcon, &Set::shopFullSet}[region];
  return get ? (this->*get)() : nullptr;
}

// Looks the icon up anew, so it's the shop sprite that counts, not the worn ones or the part's hp.
bool ClothesSetData::HasPart(CharacterBodyRegion region) const {
  return static_cast<bool>(GetSpriteForIconPart(region));
}

Ref<SceneObject> ClothesSetData::GetPrefabPreview(CharacterBodyRegion region) const {
  // Other regions return before anything is loaded.
  return region == CharacterBodyRegion::FullSet ? fullSetPreview() : nullptr;
}

float ClothesSetData::GetShopDefenceValue(CharacterBodyRegion region) const {
  return ByRegion<float>{bodyDefenceValue,  helmetDefenceValue, shoulderDefenceValue,
                         bootsDefenceValue, gloveDefenceValue,  fullSetDefenceValue}[region];
}

// The full set costs 0 here; GetTotalCost gives its sum.
int ClothesSetData::GetCostClothPart(CharacterBodyRegion region) const {
  return ByRegion<int>{bodyCost, helmCost, armsCost, legsCost, glovesCost}[region];
}

std::string ClothesSetData::GetTotalCostString() const {
  // With the default costs: Body:500 Helm:300 Arms:200 Legs:400 Glove:100 Full:1500.
  return Format("Body:{0} Helm:{1} Arms:{2} Legs:{3} Glove:{4} Full:{5}", bodyCost, helmCost, armsCost, legsCost,
                glovesCost, GetTotalCost());
}

std::string ClothesSetData::GetDescriptionClothPart(CharacterBodyRegion region) const {
  return ByRegion<std::string>{bodyDescriptionKey,  helmetDescriptionKey, shoulderDescriptionKey,
                               bootsDescriptionKey, gloveDescriptionKey,  fullSetDescriptionKey}[region];
}

// Gives fullSetNameKey as it is, even when empty; GetFullSetNameKey is the one that falls back to
// the body's key.
std::string ClothesSetData::GetItemKeyForClothPart(CharacterBodyRegion region) const {
  return ByRegion<std::string>{bodyItemNameKey,  helmetItemNameKey, shoulderItemNameKey,
                               bootsItemNameKey, gloveItemNameKey,  fullSetNameKey}[region];
}
