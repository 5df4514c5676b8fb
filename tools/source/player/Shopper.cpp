/*
 * Buys goods in the shop by touch, best value first. Browse turns each list of the road into
 * offers, Choose picks one by worth for price, Take pays for it, and the list is browsed again
 * because the purchase has changed it. The offers and the name of the open entry are the state
 * between these steps; openEntry must match the screen, or Open would tap in the wrong place.
 * ShopManager describes only the list that is open, so Open has to come before any reading of
 * goods.
 */
#include "tools/source/player/Shopper.h"

#include "game/core/text/LocalizationManager.h"
#include "game/shop/ShopManager.h"
#include "game/shop/list/Cell.h"
#include "game/shop/list/ShopButtonControl.h"
#include "game/shop/tabs/ShopTabItem.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/object/Search.h"
#include "runtime/text/Format.h"
#include "tools/source/player/Sight.h"

namespace AutoPlay {

namespace {
using Kind = ShopPanelDataType;
// The last two numbers are the worth of a new good and of an upgrade; divided by the price they
// rank the offers. A worth of 0 is never chosen. Offers point into this table, and LookUp and
// Purchase use its index, so a new order changes what their numbers mean.
constexpr Shopper::Shelf shelves[] = {{Road::Tank, "Tank/Entries/TankWeapons", Kind::TankMode_Weapons, 7, 0.9f},
                                      {Road::Tank, "Tank/Entries/TankWeapons", Kind::TankMode_Projectiles, 0.3f, 0},
                                      {Road::Tank, "Tank/Entries/TankWeapons", Kind::TankMode_Skills, 0.4f, 0},
                                      {Road::Tank, "Tank/Entries/Platforms", Kind::TankMode_Tank, 12, 0},
                                      {Road::Tank, "Tank/Entries/Platforms", Kind::TankMode_Modules, 1, 1},
                                      {Road::Tank, "Tank/Entries/Platforms", Kind::TankMode_Equipment, 4, 0},
                                      {Road::Tank, "Tank/Entries/TankShields", Kind::TankMode_Shields, 1.5f, 1},
                                      {Road::Castle, "Castle/Entries/Weapons", Kind::Weapons, 4, 4},
                                      {Road::Castle, "Castle/Entries/Weapons", Kind::Projectiles, 0.5f, 0},
                                      {Road::Castle, "Castle/Entries/Weapons", Kind::Skills, 0.4f, 0},
                                      {Road::Castle, "Castle/Entries/Towers", Kind::Towers, 3, 2},
                                      {Road::Castle, "Castle/Entries/Shields", Kind::Shields, 3, 1},
                                      {Road::Castle, "Castle/Entries/Pets", Kind::Pets, 2, 1}};
constexpr float slide = 0.8f;           // the seconds that a panel or a list needs to come to rest
constexpr float poorestBargain = 0.5f;  // of the best one
constexpr int dearestEarlyGood = 4000;

bool IsOnSale(const ShopData& good) {
  return !good.GetSkipInScroll() && good.GetIAPUnblocked() && !good.GetIAPBuyNeeded() && good.CanPurchase();
}

// Asks by index until nothing comes back, so a good's place in the result is the position that
// Select and OwnedOf use.
ShopDataList ShownGoods() {
  ShopDataList goods;
  while (ShopDataPtr good = ShopManager::instance->GetShopData(static_cast<int>(goods.size()))) goods.push_back(good);
  return goods;
}

// Reads the list that is open now. A stack gives its count; any other good gives 0 when not owned,
// and 1 more than its upgrades when owned, so that two upgrades give 3.
int OwnedOf(int position) {
  const ShopData& good = *ShownGoods().at(position);
  if (ShopManager::instance->LoadedAdditionalData().ItemIsStackable()) return good.GetItemCount();
  return good.IsItemBought() ? 1 + good.GetItemUpgrade() : 0;
}

// The card to the left or to the right of the one in the middle.
Ref<SceneObject> Neighbour(float side) {
  Ref<SceneObject> nearest;
  float least = INFINITY;
  for (const Ref<Shop::Cell>& cell : FindAll<Shop::Cell>()) {
    // The sign makes the distance positive on the wanted side. On a screen 1000 wide, a card at
    // 300 is 200 away for side -1 and -200 for side 1. What lies within 50 of the middle counts as
    // the middle card itself.
    float away = side * (Sight::PixelOf(cell->itemButton->object).x - Sight::Pixel(0.5f, 0).x);
    if (away < Sight::Pixel(0.05f, 0).x || away > least) continue;
    least = away;
    nearest = cell->itemButton->object;
  }
  return nearest;
}
}  // namespace

std::vector<std::string> Shopper::Spend(Road road) {
  offers.clear();
  // Assumes that he stands in the shop's menu with no entry open.
  openEntry.clear();
  hands.Wait(slide);
  for (const Shelf& shelf : shelves)
    if (shelf.road == road) Browse(shelf);
  std::vector<std::string> bought;
  while (const Offer* chosen = Choose()) {
    // A copy, as the pointer leads into the vector that the next line changes. The offer goes even
    // if Take fails, so a good that can't be had is not tried for ever.
    Offer offer = *chosen;
    offers.erase(offers.begin() + (chosen - offers.data()));
    if (!Take(offer)) continue;
    bought.push_back(offer.name);
    Browse(*offer.shelf);
  }
  return bought;
}

int Shopper::LookUp(int shelf, int position) {
  hands.Wait(slide);
  if (!Open(shelves[shelf])) throw DeadEnd(Format("the shop's list {0} does not open", shelves[shelf].entry));
  return OwnedOf(position);
}

// He upgrades only what he uses, changes it only for something dearer, and keeps one kind of ammunition in stock.
void Shopper::Browse(const Shelf& shelf) {
  // Done before opening, so a list that does not open leaves no stale offers.
  std::erase_if(offers, [&](const Offer& offer) { return offer.shelf == &shelf; });
  if (!Open(shelf)) return;
  const AdditionalShopData& list = ShopManager::instance->LoadedAdditionalData();
  ShopDataList goods = ShownGoods();
  bool usesAll = shelf.kind == Kind::TankMode_Modules;
  // Below any price, so that a good for 0 still passes while nothing is owned.
  int dearestOwned = -1;
  for (const ShopDataPtr& good : goods) {
    // One kind in stock is enough: the whole list then yields no offers.
    if (list.ItemIsStackable() && good->CanBuyItem() && good->GetItemCount() > 0) return;
    if (!list.ItemIsStackable() && !usesAll && good->IsItemBought())
      dearestOwned = std::max(dearestOwned, good->itemCost);
  }
  for (int i = 0; i < std::ssize(goods); i++) {
    const ShopData& good = *goods[i];
    if (!IsOnSale(good)) continue;
    std::string name = LocalizationManager::GetTextByKey(good.itemNameKey);
    bool isUsed = usesAll || std::ranges::count(list.selectedItem, i) > 0;
    if (list.ItemIsStackable() || !good.IsItemBought()) {
      // Modules and stacks leave dearestOwned at -1, so there the price sets no lower bound.
      if (good.CanBuyItem() && good.itemCost > dearestOwned)
        offers.push_back({&shelf, i, false, good.itemCost, shelf.worthOfNew, name});
    } else if (isUsed && list.ItemIsUpgradable() && good.GetItemUpgrade() < good.GetItemMaximumUpgrade() - 1) {
      // The name carries the level that he will have, counted from 1: with no upgrade yet, the
      // first one is called 2.
      offers.push_back({&shelf, i, true, good.upgradeCost, shelf.worthOfUpgrade,
                        Format("{0} {1}", name, good.GetItemUpgrade() + 2)});
    }
  }
  if (shelf.kind == Kind::Weapons || shelf.kind == Kind::Towers) AimAtNextRung(shelf);
}

// The castle's later weapons and towers are as much stronger as they are dearer. So he saves for the best that is open,
// and spends nothing more on the one that it will replace.
void Shopper::AimAtNextRung(const Shelf& shelf) {
  std::optional<Offer> best;
  for (const Offer& offer : offers)
    if (offer.shelf == &shelf && !offer.isUpgrade && offer.price > (best ? best->price : dearestEarlyGood))
      best = offer;
  if (!best) return;
  // The price cancels out in Bargain: a castle weapon of worth 4 gets 4 * 3 / 4000 = 0.003,
  // whether it costs 5000 or 50000. A dear one is thus not passed over for its price.
  best->worth *= 3 * static_cast<float>(best->price) / dearestEarlyGood;
  std::erase_if(offers, [&](const Offer& offer) { return offer.shelf == &shelf; });
  offers.push_back(*best);
}

const Shopper::Offer* Shopper::Choose() const {
  const Offer* chosen = nullptr;
  float best = 0;
  for (const Offer& offer : offers) {
    // Counts offers beyond his purse too. If the best has 0.004 and he can't pay it, something for
    // 0.003 is still bought, but for 0.0015 he would rather save.
    best = std::max(best, offer.Bargain());
    if (offer.price <= Sight::Gold() && (!chosen || offer.Bargain() > chosen->Bargain())) chosen = &offer;
  }
  return chosen && chosen->Bargain() > best * poorestBargain ? chosen : nullptr;
}

bool Shopper::Take(const Offer& offer) {
  if (!Open(*offer.shelf) || !Select(offer.position)) return false;
  const ShopManager& shop = *ShopManager::instance;
  int before = Sight::Gold();
  // Called with the good selected and nothing paid yet, so owned and purse show the state before
  // the purchase.
  if (beforePaying)
    beforePaying(
        {static_cast<int>(offer.shelf - shelves), offer.position, OwnedOf(offer.position), before, offer.price});
  hands.Tap((offer.isUpgrade ? shop.upgradeButton : shop.buyButton)->relatedButton->object);
  hands.Wait(slide);
  if (hands.Tap(shop.equipButton->relatedButton->object)) hands.Wait(slide);
  // The purse decides, not the tap: only if gold has gone does the purchase count. It also keeps
  // Spend from going round without paying.
  return Sight::Gold() < before;
}

bool Shopper::Open(const Shelf& shelf) {
  if (openEntry != shelf.entry) {
    // Forgets the old entry before going back, so that a failed tap below does not leave it marked
    // as open.
    if (!std::exchange(openEntry, "").empty()) {
      hands.Back();
      hands.Wait(slide);
    }
    if (!hands.Tap(Sight::Find(shelf.entry))) return false;
    openEntry = shelf.entry;
    hands.Wait(slide);
  }
  // Several shelves share an entry and differ only by tab. The current type is asked again for
  // each tab, so the taps stop once the right one is open.
  for (const Ref<ShopTabItem>& tab : FindAll<ShopTabItem>())
    if (ShopManager::instance->CurrentType() != shelf.kind && tab->SavedType == shelf.kind && hands.Tap(tab->object))
      hands.Wait(slide);
  return ShopManager::instance->CurrentType() == shelf.kind;
}

bool Shopper::Select(int position) {
  // A reference, so the loop sees the index change with each tap.
  const int& selected = ShopManager::instance->CurrentSelectedIndex;
  // Moves card by card: from 2 to 5 takes three taps to the right. The number of goods limits the
  // steps, should the selection not follow.
  for (size_t steps = ShownGoods().size(); steps > 0 && selected != position; steps--) {
    if (!hands.Tap(Neighbour(selected < position ? 1 : -1))) break;
    hands.Wait(slide);
  }
  return selected == position;
}

}  // namespace AutoPlay
