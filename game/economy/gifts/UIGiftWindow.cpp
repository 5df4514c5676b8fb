/*
 * Draws one gift from a saved seed, shows it, and grants it when the button is pressed. OnCreated
 * seeds chance, then DrawClothes or DrawProjectiles fills the window through Show and leaves the
 * granting in grant. Taking the gift removes the seed and resets the gift time, so the next window
 * draws afresh. Each step of the choice draws from chance in a set order, so an added or moved
 * draw changes what a saved seed yields.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/helper/Helper.h"
#include "game/economy/rewards/PrizeGiving.h"
#include "game/meta/progression/TimeManager.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/storage/Saved.h"

class Sprite;

// One present by chance: a few shots for the player's weapon, or a piece of clothing. Whoever closes the window finds
// the same one in it again.
class UIGiftWindow : public UIBase {
 public:
  Ref<Image> giftImage;
  Ref<Text> giftName, giftAmount;
  FIELDS(UIGiftWindow, UIBase, giftImage, giftName, giftAmount)

  void OnButtonClickTakeGift();
  OPERATIONS(UIBase, OnButtonClickTakeGift)

  void OnCreated() override;

 private:
  void DrawClothes();
  void DrawProjectiles();
  void Show(Ref<Sprite> image, const std::string& nameKey, int amount);

  Random chance;
  std::function<void()> grant;  // empty once it is taken
};

namespace {
constexpr const char* giftDrawKey = "GiftDraw";
}

void UIGiftWindow::OnCreated() {
  if (!Saved::Has(giftDrawKey)) Saved::SetInt(giftDrawKey, Random::Shared().Range(0, INT_MAX));
  chance.Seed(static_cast<uint64_t>(Saved::GetInt(giftDrawKey)));
  if (chance.Range(0, 2) == 1)
    DrawClothes();
  else
    DrawProjectiles();
}

void UIGiftWindow::DrawClothes() {
  using enum CharacterBodyRegion;
  // The order ties a drawn slot to a region, as slot 3 to Head, so reordering the list changes the
  // gift of a saved seed.
  static const std::vector regionOfSlot{Arms, Body, Gloves, Head, Legs, Weapon};
  int setIndex = chance.Range(0, Prizes::Wardrobe().GetTotalClothesSetsCount());
  CharacterBodyRegion region =
      EntryOr(regionOfSlot, chance.Range(0, Prizes::Wardrobe().GetTotalClothesSlotsCount()), Arms);
  Ref<ClothesSetData> set = Prizes::Wardrobe().IndexToData(setIndex);
  // A part that the set lacks, or whose progress is already 1, is replaced by shots. Their amount
  // is then the fourth draw from chance instead of the second.
  if (!set->HasPart(region) || Prizes::Wardrobe().GetClothesProgress(setIndex, region) == 1) return DrawProjectiles();
  Show(set->GetSpriteForIconPart(region), set->GetItemKeyForClothPart(region), 1);
  // Set and region are captured by value, since the locals are gone when the button is pressed.
  grant = [=] { Prizes::Wardrobe().BuyArmour(setIndex, region, false); };
}

// The weapon's own projectile never runs out.
void UIGiftWindow::DrawProjectiles() {
  int amount = chance.Range(1, 10);
  std::vector<ProjectileType> kinds = Prizes::WeaponList().GetAvailableProjectilesForWeapon();
  std::erase(kinds, Prizes::WeaponList().GetDefaultProjectile());
  ProjectileType type = Helper::GetRandom(kinds, chance);
  Ref<ProjectileData> shot = Prizes::ProjectileStock().TypeToData(type);
  Show(shot->GetProjectileSprite(), shot->GetProjectileNameKey(), amount);
  grant = [=] { Prizes::ProjectileStock().BuyProjectileByType(type, amount); };
}

void UIGiftWindow::Show(Ref<Sprite> image, const std::string& nameKey, int amount) {
  giftImage->sprite = image;
  giftName->text = LocalizationManager::GetTextByKey(nameKey);
  giftAmount->text = "x" + std::to_string(amount);
}

void UIGiftWindow::OnButtonClickTakeGift() {
  if (!grant) return;
  // The member is emptied before the grant runs, so a second tap ends at the check above.
  std::exchange(grant, nullptr)();
  Saved::Remove(giftDrawKey);
  Saved::SetInt("GiftTimeIsDone", 0);
  TimeManager::Instance().ResetGiftTime();
}
