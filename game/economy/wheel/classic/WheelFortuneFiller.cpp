/*
 * Picks the variant of the wheel that suits the player's progress, and turns its slots one by one
 * into sectors with a sprite, a label and a prize. Fill asks Draw for a prize of the slot's kind;
 * goods and clothes may yield none, and then FallBack looks for a projectile instead. The filler
 * remembers the name of the projectile it drew last, so what FallBack gives depends on the slots
 * filled before.
 */
#include "game/economy/wheel/classic/WheelFortuneFiller.h"

#include <ranges>

#include "game/core/util/helper/Helper.h"
#include "game/economy/rewards/PrizeRecords.h"

namespace {
using Sector = WheelFortuneFiller::Sector;
using SectorKind = WheelFortunePrizeType::PrizeType;
constexpr int lastPrizeSet = 11;

// A level without statistics counts as one with no stars.
bool HasStars(int levelIndex) { return EntryOr(Prizes::Progress().GetAllLevelStatistics(), levelIndex, 0) > 0; }

// An amount of 500 gives the label 500 and, with the suffix for gold, the name 500_Gold.
Sector MoneySector(SectorKind kind, int amount, Ref<Sprite> sprite, const char* suffix) {
  return {sprite, std::to_string(amount), {kind, amount, std::to_string(amount) + suffix, 0, ""}};
}

// The name is the type as text, which GrantSectorPrize later parses back into the type.
template <class Type>
Sector GoodsSector(SectorKind kind, Type type, int amount, Ref<Sprite> sprite, int setIndex = 0) {
  return {sprite, "x" + std::to_string(amount), {kind, amount, std::string(ToText(type)), setIndex, ""}};
}

// Any entry if the shop sells it already, or else the first that it does.
template <class Entry, class Type, class Stock, class FindRecord>
std::optional<Sector> DrawGoods(SectorKind kind, const std::vector<Entry>& entries, Type Entry::*type, Stock& stock,
                                FindRecord findRecord) {
  // A good without a record is out; open level 0 means from the start, and open level 5 needs
  // stars on the level with index 4.
  auto isAvailable = [&](const Entry& entry) {
    auto record = std::invoke(findRecord, stock, entry.*type);
    return record && (record->itemOpenLevel == 0 || HasStars(record->itemOpenLevel - 1));
  };
  // Found before the draw, so that a shop with nothing to offer ends here and a locked draw has a
  // sure replacement.
  auto first = std::ranges::find_if(entries, isAvailable);
  if (first == entries.end()) return {};
  Entry entry = Helper::GetRandom(entries);
  if (!isAvailable(entry)) entry = *first;
  return GoodsSector(kind, entry.*type, Helper::GetRandom(entry.amounts), stock.GetSpriteByType(entry.*type));
}

std::optional<Sector> MissingPiece(int setIndex, int regionIndex) {
  auto& wardrobe = Prizes::Wardrobe();
  // The index is checked first, as DrawClothes may search past the last set there is.
  if (setIndex < 0 || setIndex >= wardrobe.GetTotalClothesSetsCount()) return {};
  CharacterBodyRegion region = wardrobe.GetBodyTypeByIndex(regionIndex);
  Ref<ClothesSetData> set = wardrobe.IndexToData(setIndex);
  if (!set->HasPart(region) || wardrobe.GetClothesProgress(setIndex, region) == 1) return {};
  return GoodsSector(SectorKind::Clothe, region, 1, set->GetSpriteForIconPart(region), setIndex);
}

std::optional<Sector> DrawClothes(const WheelFortunePrize& slot) {
  int regions = Prizes::Wardrobe().GetTotalClothesSlotsCount();
  // The upper bound is exclusive, so the 1 lets clotheMaxLevel itself be drawn.
  int anySet = Random::Shared().Range(slot.clotheMinLevel, slot.clotheMaxLevel + 1);
  std::optional piece = MissingPiece(anySet, Random::Shared().Range(0, regions));
  // With levels 2 to 4 the search still runs from set 2 up to set 11, and takes the first piece
  // that is missing.
  for (int set = slot.clotheMinLevel; !piece && set <= std::max(slot.clotheMaxLevel, lastPrizeSet); set++)
    for (int region = 0; !piece && region < regions; region++) piece = MissingPiece(set, region);
  return piece;
}
}  // namespace

const PrizeVariant& WheelFortuneFiller::ChooseVariant(const WheelFortuneData& data, int counterSpin) {
  const std::vector<PrizeVariant>& variants = data.prizeVariantsPool;
  // For an empty pool the index wraps round, and at() throws.
  const PrizeVariant& last = variants.at(variants.size() - 1);
  if (data.maxOpenLevelForPrizeVariants < Prizes::Progress().LastOpenedLevel) return last;

  int reached = 0;
  for (const PrizeVariant& each : variants)
    if (HasStars(each.numberOpenLevel)) reached = std::max(reached, each.numberOpenLevel);
  auto fitsSpins = [=](const PrizeVariant& each) { return each.spinMin <= counterSpin && counterSpin <= each.spinMax; };
  auto fitting = std::ranges::find_if(variants, fitsSpins);
  const PrizeVariant& bySpins = fitting == variants.end() ? variants.front() : *fitting;
  // The spin count decides only while its variant lies beyond the level reached. With 10 reached,
  // a variant for 15 is returned here, but one for 5 gives way to the last variant in the pool
  // that is for 10.
  if (bySpins.numberOpenLevel > reached) return bySpins;

  for (const PrizeVariant& each : std::views::reverse(variants))
    if (each.numberOpenLevel == reached) return each;
  return std::ranges::all_of(variants, fitsSpins) ? variants.front() : last;
}

Sector WheelFortuneFiller::Fill(const WheelFortunePrize& slot) {
  std::optional sector = Draw(slot);
  if (!sector) return FallBack();
  if (slot.prizeType == PrizeType::Projectile) nameFirstProjectile = sector->prizeType.name;
  sector->prizeType.numberSlot = ToText(slot.numberSlot);
  return *sector;
}

std::optional<Sector> WheelFortuneFiller::Draw(const WheelFortunePrize& slot) {
  using namespace Logic::Global;
  switch (slot.prizeType) {
    case PrizeType::Gold: {
      int amount = Helper::GetRandom(slot.amounts);
      // An amount of 400 already gets the second sprite and 700 the third, so golds needs three
      // entries.
      return MoneySector(SectorKind::Gold, amount, golds.at(amount < 400 ? 0 : amount < 700 ? 1 : 2), "_Gold");
    }
    case PrizeType::GameCurrency:
      return MoneySector(SectorKind::GameCurrency, Helper::GetRandom(slot.amounts), jewel, "_Jewel");
    case PrizeType::Projectile:
      return DrawGoods(SectorKind::Projectile, slot.projectile, &ProjectileTypePrize::projectile,
                       Prizes::ProjectileStock(), &ProjectileController::TypeToData);
    case PrizeType::Skill:
      return DrawGoods(SectorKind::Skill, slot.skills, &SkillTypePrize::skills, Prizes::SkillStock(),
                       &SkillsManager::TypeToData);
    case PrizeType::WeaponTower:
      return DrawGoods(SectorKind::WeaponTower, slot.towerWeapon, &TowerWeaponTypePrize::weapon, Prizes::TowerStock(),
                       &PlayerTowerManager::WeaponTypeToData);
    case PrizeType::Defend:
      return DrawGoods(SectorKind::Defend, slot.groundDefend, &GroundDefendTypePrize::defend, Prizes::DefenceStock(),
                       &GroundDefenceManager::TypeToData);
    case PrizeType::Clothe: return DrawClothes(slot);
  }
  return {};
}

Sector WheelFortuneFiller::FallBack() const {
  for (const WheelFortunePrize& slot : variant.prizeSlots) {
    if (slot.prizeType != PrizeType::Projectile) continue;
    for (const auto& [type, amounts] : slot.projectile) {
      if (ToText(type) == nameFirstProjectile) continue;
      Sector sector = GoodsSector(SectorKind::Projectile, type, Helper::GetRandom(amounts),
                                  Prizes::ProjectileStock().GetSpriteByType(type));
      sector.prizeType.numberSlot = ToText(slot.numberSlot);
      return sector;
    }
  }
  return {};
}
