/*
 * Turns the clothes a character wears into protection percentages and armour powers. The
 * character's regions say where to look, and the shared ClothesManager says which set is worn
 * there. Percentages are summed over the regions, while a power needs the whole suit to be of one
 * armour type. Activate checks that, puts the module on the character and records it in
 * ActiveArmour; the Set methods then fill in the module's values.
 */
#include "game/characters/CharacterArmourLogic.h"

#include "game/abilities/armour/AnubisArmourModule.h"
#include "game/abilities/armour/GhostArmourModule.h"
#include "game/abilities/armour/NinjaArmourModule.h"
#include "game/abilities/armour/PaladinArmourModule.h"
#include "game/abilities/armour/TeslaArmourModule.h"
#include "game/abilities/armour/ThothArmourModule.h"
#include "game/characters/CharacterBase.h"
#include "game/characters/clothes/CharacterClothRegion.h"
#include "game/characters/clothes/CharacterClothes.h"
#include "game/core/scenes/InitController.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/inventory/ClothesManager.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/enemies/framework/WeaponGeneric.h"

namespace Logic::Character {

namespace {
using Global::ClothesManager;

// In the order of the regions: body, head, arms, legs, gloves.
using ValueByRegion = std::array<float ClothesSetData::*, 5>;
// The place of an entry must match the numeric value of its region, because SumOverWorn uses that
// value as the index. The same holds for the two tables below.
constexpr ValueByRegion frostProtection{
    &ClothesSetData::bodyFrozenProtectPercent, &ClothesSetData::helmFrozenProtectPercent,
    &ClothesSetData::armsFrozenProtectPercent, &ClothesSetData::legsFrozenProtectPercent,
    &ClothesSetData::glovesFrozenProtectPercent};
constexpr ValueByRegion splashProtection{
    &ClothesSetData::bodySplashDamageProtectPercent, &ClothesSetData::helmSplashDamageProtectPercent,
    &ClothesSetData::armsSplashDamageProtectPercent, &ClothesSetData::legsSplashDamageProtectPercent,
    &ClothesSetData::glovesSplashDamageProtectPercent};
constexpr ValueByRegion ghostDuration{
    &ClothesSetData::bodyGhostEffectDuration, &ClothesSetData::helmGhostEffectDuration,
    &ClothesSetData::armsGhostEffectDuration, &ClothesSetData::legsGhostEffectDuration,
    &ClothesSetData::glovesGhostEffectDuration};

Ref<ClothesSetData> SetWornOn(CharacterBodyRegion region) {
  // Regions past the gloves have no entry in the tables. SumOverWorn reads a table only after this
  // has given a set, so the bound also guards its index.
  if (region > CharacterBodyRegion::Gloves || !ClothesManager::instance) return nullptr;
  return ClothesManager::instance->IndexToData(CharacterArmourLogic::GetEquipedClotheSetIndex(region));
}

bool IsArmourWornOn(CharacterBodyRegion region, ArmourType type) {
  Ref<ClothesSetData> set = SetWornOn(region);
  return set && set->armourType == type;
}

// A body piece with 10 and a helmet with 15 give 25. Regions without a set add nothing.
float SumOverWorn(const CharacterClothes& clothes, const ValueByRegion& values) {
  float sum = 0;
  for (const Ref<CharacterClothRegion>& one : clothes.regions)
    if (Ref<ClothesSetData> set = SetWornOn(one->region)) sum += (*set).*values[static_cast<size_t>(one->region)];
  return sum;
}
}  // namespace

// Changes the percentage it is given as well as returning the share: 120 is stored as 99 and
// returned as 0.99, and -5 becomes 0. The cap keeps the share below 1.
float CharacterArmourLogic::ShareOf(float& percent) {
  percent = std::clamp(percent, 0.0f, 99.0f);
  return percent / 100;
}

void CharacterArmourLogic::FillFrozenProtectionPercents(const CharacterClothes& clothes) {
  // Stored without a limit; ShareOf is where a percentage gets clamped.
  frozenProtectionPercent = SumOverWorn(clothes, frostProtection);
}

void CharacterArmourLogic::FillDamageProtectionPercents(const CharacterClothes& clothes) {
  splashDamageProtectionPercent = SumOverWorn(clothes, splashProtection);
}

// The inventory knows whether the castle's or the tank's wardrobe counts here.
int CharacterArmourLogic::GetEquipedClotheSetIndex(CharacterBodyRegion region) {
  // Without an inventory the answer is -1, the same value GetArmourIndex uses for a type that is
  // not worn.
  return ClothesManager::instance ? ClothesManager::instance->GetEquippedIndex(region) : -1;
}

int CharacterArmourLogic::GetAmountOfArmourClothesParts(ArmourType armourType) const {
  // The -1 cannot equal the size of a list, so missing clothes do not pass for a whole suit in
  // Activate.
  if (!character || !character->clothes) return -1;
  return static_cast<int>(std::ranges::count_if(
      character->clothes->regions, [&](const auto& one) { return IsArmourWornOn(one->region, armourType); }));
}

int CharacterArmourLogic::GetArmourIndex(ArmourType type) const {
  int index = -1;
  if (!character || !character->clothes) return index;
  // The loop does not stop at the first match, so the last matching region decides the index.
  for (const Ref<CharacterClothRegion>& one : character->clothes->regions)
    if (IsArmourWornOn(one->region, type)) index = GetEquipedClotheSetIndex(one->region);
  return index;
}

Ref<ClothesSetData> CharacterArmourLogic::WornSuit(ArmourType type) const {
  // Used after Activate has given a module. A whole suit was found then, which means that the
  // manager exists and the index is not -1.
  return ClothesManager::instance->IndexToData(GetArmourIndex(type));
}

bool CharacterArmourLogic::IsAllowedScenes() { return !IsActiveScene(SceneIndex::MultiplayerScene); }

// Gives none where the suit is not whole, or has no power.
template <class Module>
Ref<Module> CharacterArmourLogic::Activate(ArmourType type, const CharacterClothes& clothes) {
  // The count comes from the character's own clothes and the size from the list handed in, so both
  // must be the same clothes. An empty list is refused first, since 0 worn of 0 would otherwise
  // count as whole.
  if (clothes.regions.empty() || GetAmountOfArmourClothesParts(type) != std::ssize(clothes.regions)) return nullptr;
  // Even a whole suit gives no power while the bonus level settings are in use or in the
  // multiplayer scene.
  if (InitController::UseBonusLevelOverridedSettings() || !IsAllowedScenes()) return nullptr;
  // A module that is already there is used again, so repeated calls do not pile up copies on the
  // character.
  Ref<Module> power = character->Get<Module>();
  if (!power) power = character->object.Add<Module>();
  power->characterBase = character;
  // Holds one power; a later successful call puts its own module here.
  ActiveArmour = power;
  return power;
}

void CharacterArmourLogic::SetGhostProtectionArmourDuration(const CharacterClothes& clothes) {
  Ref<GhostArmourModule> ghost = Activate<GhostArmourModule>(ArmourType::Ghost, clothes);
  if (!ghost) return;
  // The duration is added up piece by piece, while radius and recharge are read once from the
  // suit's set.
  ghost->duration = SumOverWorn(clothes, ghostDuration);
  ghost->parentObject = character->ParentWeapon()->object;
  ghost->radius = WornSuit(ArmourType::Ghost)->ghostRadius;
  ghost->recharge = WornSuit(ArmourType::Ghost)->ghostArmourRechargeDuration;
}

void CharacterArmourLogic::SetTeslaProtectionArmourDuration(const CharacterClothes& clothes) {
  Ref<TeslaArmourModule> tesla = Activate<TeslaArmourModule>(ArmourType::Tesla, clothes);
  if (!tesla) return;
  tesla->recharge = WornSuit(ArmourType::Tesla)->teslaRechargeDuration;
  // Besides its values, this module is given the index of the set.
  tesla->clotheIndex = GetArmourIndex(ArmourType::Tesla);
  tesla->radius = WornSuit(ArmourType::Tesla)->teslaRadius;
}

void CharacterArmourLogic::SetNinjaArmour(const CharacterClothes& clothes) {
  Ref<NinjaArmourModule> ninja = Activate<NinjaArmourModule>(ArmourType::Ninja, clothes);
  if (!ninja) return;
  ninja->recharge = WornSuit(ArmourType::Ninja)->ninjaRechargeDuration;
  ninja->damage = WornSuit(ArmourType::Ninja)->ninjaDamage;
}

void CharacterArmourLogic::SetAnubisArmour(const CharacterClothes& clothes) {
  if (Ref<AnubisArmourModule> anubis = Activate<AnubisArmourModule>(ArmourType::Anubis, clothes))
    anubis->anubisDamageMultiplier = WornSuit(ArmourType::Anubis)->anubisDamageMultiplier;
}

void CharacterArmourLogic::SetThothArmour(const CharacterClothes& clothes) {
  // The reducer is looked up by armour type, not through the index of the worn set.
  if (Ref<ThothArmourModule> thoth = Activate<ThothArmourModule>(ArmourType::Thoth, clothes))
    thoth->SetSkillsCooldownReducer(ClothesManager::instance->GetArmourData(ArmourType::Thoth)->skillsCooldownReducer);
}

void CharacterArmourLogic::SetPaladinArmour(const CharacterClothes& clothes) {
  Ref<PaladinArmourModule> paladin = Activate<PaladinArmourModule>(ArmourType::Paladin, clothes);
  if (!paladin) return;
  Ref<ArmourSettingsBase> settings = ClothesManager::instance->GetArmourData(ArmourType::Paladin)->armourSettings;
  // Settings of another kind make the cast give null, and Initialize receives that null.
  paladin->Initialize(dynamic_cast<ArmourSettings_Paladin*>(settings.Get()), *character);
}

}  // namespace Logic::Character
