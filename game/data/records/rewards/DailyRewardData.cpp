/*
 * Turns one day's prize into what a screen shows (a sprite, a count, a description) and draws a
 * month of such prizes. Each getter first settles the types that only daily rewards have, then
 * passes the rest through GoodsKind to the lookups shared in PrizeGoods. Drawing is left to
 * DrawPrizes, which gets a generator, a fallback prize and a level test from here.
 */
#include "game/data/records/rewards/DailyRewardData.h"

#include "game/core/text/LocalizationManager.h"
#include "game/data/records/CurrencyType.h"
#include "game/data/records/clothes/ClothesSetData.h"
#include "game/data/records/rewards/DrawPrizes.h"
#include "game/economy/currency/CurrencyDataLoader.h"
#include "game/modes/endless/EndlessAccessModule.h"

PrizeGoods::Kind DailyRewardSubItem::GoodsKind() const {
  switch (prizeType) {
    case DailyRewardPrizeType::Projectiels: return Kind::Projectile;
    case DailyRewardPrizeType::TowerWeapon: return Kind::TowerWeapon;
    case DailyRewardPrizeType::Tower: return Kind::Tower;
    case DailyRewardPrizeType::Skills: return Kind::Skill;
    case DailyRewardPrizeType::GroundDefence: return Kind::Defence;
    // Gold, Clothes, Emojis, Jewel and Ticket end here. For Gold that means a null sprite and an
    // empty description, since no getter below handles it.
    default: return Kind::None;
  }
}

Ref<Sprite> DailyRewardSubItem::GetPrizeSprite() const {
  switch (prizeType) {
    // Clothes need clothesSet filled in, as it is dereferenced both here and for the description.
    case DailyRewardPrizeType::Clothes: return clothesSet->GetSpriteForIconPart(clothesRegion);
    case DailyRewardPrizeType::Jewel: return CurrencyDataLoader::GetCurrencyIcon(Model::CurrencyType::Jewel);
    case DailyRewardPrizeType::Ticket: return EndlessAccessModule::instance->GetPrizeIcon();
    default: return IconOf(GoodsKind());
  }
}

int DailyRewardSubItem::GetPrizeCount() const {
  using enum DailyRewardPrizeType;
  // A Tower prize with prizeCount 5 still reports 0, while 200 Gold reports 200.
  return prizeType == Clothes || prizeType == Tower || prizeType == Emojis ? 0 : prizeCount;
}

std::string DailyRewardSubItem::GetPrizeDescription() const {
  switch (prizeType) {
    case DailyRewardPrizeType::Clothes:
      return LocalizationManager::GetTextByKey(clothesSet->GetDescriptionClothPart(clothesRegion));
    case DailyRewardPrizeType::Jewel: return LocalizationManager::GetTextByKey("JewelName");
    case DailyRewardPrizeType::Ticket: return LocalizationManager::GetTextByKey("EndlessBuyTitle");
    case DailyRewardPrizeType::Emojis: return "Can be used in mulpiplayer mode";
    default: return DescriptionOf(GoodsKind());
  }
}

std::string DailyRewardSubItem::ToString() const {
  return "Type->" + ToText(prizeType) + " count->" + std::to_string(prizeCount);
}

std::vector<DailyRewardSubItem> DailyRewardData::GetPrizePool(int seed, int lastLevel) const {
  Random chance(static_cast<uint64_t>(seed));  // its own: were the shared one seeded, every run would go alike
  // A day without sub-items gives 200 Gold. The upper bound is exclusive here: bounds 5 and 10
  // admit levels 5 to 9.
  return DrawPrizes(
      monthPrizePool, lastLevel, chance, DailyRewardSubItem(DailyRewardPrizeType::Gold, 200),
      [=](const DailyRewardItem&, const DailyRewardSubItem& prize) { return prize.IsInBound(lastLevel); });
}
