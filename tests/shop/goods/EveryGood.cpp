/*
 * Takes every kind of good in the shop through the same two tests, driven by a table with one
 * record for each kind. The first test buys, upgrades and equips whatever the lists show, looks up
 * the texts in all languages and starts the game again to see that everything was kept. The second
 * wins the same goods as prizes. Both walk the lists through ForEachList, which also sets the
 * shared body region that the steps for clothes read.
 */
#include "game/core/text/LocalizationManager.h"
#include "game/data/records/PlayerPetType.h"
#include "game/data/records/weapon/TowerWeaponType.h"
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/shop/list/CellStat.h"
#include "game/shop/list/ItemData.h"
#include "runtime/text/Format.h"
#include "tests/shop/goods/ShopTest.h"

namespace Logic::Global {
namespace {
// What the shop's buttons do to the goods of one kind. A new good joins by its record.
struct Trade {
  using Step = std::function<void(int item, int parent)>;
  ShopPanelDataType kind;
  // None for goods that have one list. Otherwise each good of the parent kind has a list of its
  // own, and its index reaches the steps as parent.
  ShopPanelDataType parentKind;
  // Upgrade stays empty for goods without levels. Calling an empty function throws, so it is
  // called only where the list's rules allow upgrades.
  Step buy, upgrade, equip;  // equip empties the first slot before
};

class EveryGood : public ShopTest, public testing::WithParamInterface<int> {
 public:
  static const std::vector<Trade>& Trades();

 protected:
  // A step receives no region, so the clothes steps, the stat bars and AsPrize read it from here.
  // ForEachList sets it before each visit, and they are right only inside that visit.
  static inline CharacterBodyRegion region = CharacterBodyRegion::Body;
  static inline const std::string sampleIcon = "Projectiles/Bomb";
  // The key is collected and looked up like that of a real good, so it must exist in every
  // language.
  static inline const TextKey sampleText = "Projectile_Bomb";

  // So that a kind which has no goods yet is tried as well.
  template <class Record>
  static void Sample(std::vector<Ref<Record>>& goods, std::type_identity_t<std::function<void(Record&)>> fill) {
    // A sample goes only into an empty list, so real goods are tried as they are and the sample
    // drops out once the first of them is there.
    if (goods.empty()) goods.push_back(NewRecord<Record>(fill));
  }
  static void AddSamples();

  // Collects the text keys besides checking the pictures. The keys are looked up later, together,
  // so that each language is loaded once.
  static void ExpectPresentable(const ShopData& good) {
    EXPECT_TRUE(good.GetBigItemSprite());
    EXPECT_TRUE(!good.UseTemplatePreview() || good.TemplatePreview());
    texts.insert({good.GetItemNameKey(), good.GetItemDescription()});
  }
  static void BuyUpgradeAndEquip(const Trade& trade, const List& list, int position, int parent);
  static void ForEachList(const Trade& trade, const std::function<void(const List&, int parent)>& visit);
  static std::vector<int> Possessions(const Trade& trade);
  static GamePrizeRewardItem AsPrize(Kind kind, int item);
  static void Win(Kind kind, const List& list, int position);

  static inline std::set<std::string> texts;
};

// The test names and their number are taken from this table when the suite is set up. The steps
// therefore ask for a manager only when they run, which also gives them the new one after a
// restart.
const std::vector<Trade>& EveryGood::Trades() {
  using enum ShopPanelDataType;
  // Being static, these two can be used by the steps below without a capture.
  static auto towers = [] { return PlayerTowerManager::instance; };
  static auto stock = [] { return ProjectileController::instance; };
  // For lights and pets, whose owners share the same three calls. The owner is passed as a
  // function, so that it is looked up at each step.
  auto companions = [](Kind kind, auto owner) {
    return Trade{kind, None, [=](int i, int) { owner()->BuyItem(i, false); },
                 [=](int i, int) { owner()->UpgradeItem(i); }, [=](int i, int) { owner()->EquipItem(i); }};
  };
  // For garage goods that act through ShopActions(). The argument find turns the item and parent
  // indexes into the good, as modules need the tank they belong to.
  auto garage = [](Kind kind, Kind parentKind, auto find) {
    return Trade{kind, parentKind, [=](int i, int p) { find(i, p)->ShopActions().Buy(); },
                 [=](int i, int p) { find(i, p)->ShopActions().Upgrade(); },
                 [=](int i, int p) {
                   auto actions = find(i, p)->ShopActions();
                   // Some of these goods have no slot to clear. The check is made at compile time
                   // for each type, so those without ClearEquip go straight to Equip.
                   if constexpr (requires { actions.ClearEquip(0); }) actions.ClearEquip(0);
                   actions.Equip();
                 }};
  };
  // A kind may stand here only once, because it names its test and gtest refuses two tests of the
  // same name.
  static const std::vector<Trade> trades = {
      {Weapons, None, [](int i, int) { DataManager::instance->BuyWeapon(i, true); },
       [](int i, int) { DataManager::instance->UpgradeWeapon(i, true); },
       [](int i, int) { DataManager::instance->EquipCatapult(i, false); }},
      {Projectiles,
       Weapons,
       [](int i, int) { stock()->BuyProjectileByIndex(i); },
       {},
       [](int i, int p) {
         stock()->ClearSlot(p, 0);
         stock()->EquipProjectile(p, i);
       }},
      {Shields, None, [](int i, int) { ShieldController::instance->BuyShield(i); },
       [](int i, int) { ShieldController::instance->UpgradeShield(i); },
       [](int i, int) { ShieldController::instance->EquipShield(i); }},
      {GroundDefences,
       None,
       [](int i, int) { GroundDefenceManager::instance->BuyDefence(i); },
       {},
       [](int i, int) {
         GroundDefenceManager::instance->UnequipDefence(0);
         GroundDefenceManager::instance->EquipDefence(i);
       }},
      {Towers, None, [](int i, int) { towers()->BuyTower(i, false); }, [](int i, int) { towers()->UpgradeTower(i); },
       [](int i, int) { towers()->EquipTower(i); }},
      {TowerSlot,
       Towers,
       [](int i, int) { towers()->BuyWeapon(i); },
       {},
       [](int i, int p) {
         towers()->UnequipWeapon(p, 0);
         towers()->EquipWeapon(p, 0, i);
       }},
      {Armour,
       None,
       [](int i, int) { ClothesManager::instance->BuyArmour(i, region, false); },
       {},
       [](int i, int) { ClothesManager::instance->SetEquipedClothe(region, i, false); }},
      {Skills, None, [](int i, int) { SkillsManager::instance->BuySkill(i); },
       [](int i, int) { SkillsManager::instance->UpgradeSkill(i); },
       [](int i, int) {
         SkillsManager::instance->ClearSlot(0);
         SkillsManager::instance->EquipSkill(i);
       }},
      {TowerSpecialSlot, Towers, [](int i, int) { towers()->specialTowerWeapons->BuySpecialWeapon(i, false); },
       [](int i, int) { towers()->specialTowerWeapons->UpgradeSpecialWeapon(i); },
       [](int i, int p) {
         towers()->UnequipSpecialWeapon(p, 0);
         towers()->EquipSpecialWeapon(p, 0, i);
       }},
      companions(Spotlight, [] { return &DarkModeManager::instance->spotlightData; }),
      companions(PassiveLight, [] { return &DarkModeManager::instance->passiveLightData; }),
      companions(Pets, [] { return PlayerPetsManager::instance; }),
      garage(TankMode_Tank, None, [](int i, int) { return Garage().Tanks()[i]; }),
      garage(TankMode_Modules, TankMode_Tank, [](int i, int p) { return Garage().Tanks()[p]->Modules()[i]; }),
      garage(TankMode_Weapons, None, [](int i, int) { return Garage().Weapons()[i]; }),
      garage(TankMode_Skills, None, [](int i, int) { return Garage().Skills()[i]; }),
      garage(TankMode_Shields, None, [](int i, int) { return Garage().Shields()[i]; }),
      {TankMode_Equipment,
       TankMode_Tank,
       [](int i, int) { Garage().SubWeapons()[i]->ShopActions().Buy(); },
       {},
       [](int i, int) {
         int slot = 0;
         Garage().SubWeapons()[i]->ShopActions().ClearEquip(0, -1);
         Garage().SubWeapons()[i]->ShopActions().Equip(slot);
       }},
      {TankMode_Projectiles,
       TankMode_Weapons,
       [](int i, int) { stock()->BuyProjectileByIndex(i); },
       {},
       [](int i, int p) {
         Garage().Weapons()[p]->EquippedProjectiles()[0].SetProjectile(std::nullopt);
         // The weapon wants the type of the projectile, while buying goes by index, so the index
         // is converted here.
         Garage().Weapons()[p]->TryEquipProjectile(stock()->GetTypeByIndex(i), false);
       }},
      {TankMode_Armour,
       None,
       [](int i, int) { Garage().WeaponStickman().EquippedClothes().ShopActions().Buy(region, i); },
       {},
       [](int i, int) { Garage().WeaponStickman().EquippedClothes().ShopActions().Equip(region, i); }}};
  return trades;
}

// Works on the lists of the running game, so each Start() needs it again. Without it a kind with
// no goods would come out empty after the restart.
void EveryGood::AddSamples() {
  Sample(ShieldController::instance->shieldList, [](ShieldData& good) {
    good.shieldBigSpriteAtlas = "Clothes/Icons/Leather", good.shieldBigSpriteName = "Body";
    good.itemNameKey = good.shieldDescriptionKey = sampleText;
    good.shieldCost = 5;
    // Two levels leave room for one upgrade. Its price stands in the level that is left, so the
    // last one needs none.
    good.upgradeData.resize(2), good.upgradeData[0].upgradeCost = 7;
  });
  Sample(SkillsManager::instance->skillList, [](SkillData& good) {
    good.skillType = static_cast<SkillType>(1);
    good.skillSprite = sampleIcon;
    good.itemNameKey = good.descriptionKeys = sampleText;
    good.skillCost = 5;
    good.upgradeUpdateValue = 0;
    good.upgradeData.resize(2), good.upgradeData[0].upgradeCost = 7;
  });
  Sample(GroundDefenceManager::instance->defenceList, [](GroundDefenceData& good) {
    good.shopIcon = sampleIcon;
    good.itemNameKey = good.description = sampleText;
    good.prefabBuyCost = 5;
  });
  Sample(PlayerPetsManager::instance->playerPets, [](Model::PlayerPetData& good) {
    good.PetType = Model::Enums::PlayerPetType::Pet_Flame;
    good.petIcons = {sampleIcon, sampleIcon};
    // The assignment inside the braces fills the name key as well.
    good.descriptionKeys = {sampleText, good.nameKey = sampleText};
    good.purchaseCost = 5, good.upgradeCosts = {7, -1};
  });
  // Serves both kinds of light, which differ only in the name of their list of levels.
  auto light = [](auto& good, auto& upgrades) {
    good.nameKey = sampleText;
    upgrades.resize(2);
    for (auto& each : upgrades)
      each.shopTexturePath = "Clothes/Icons/Leather", each.descriptionKey = sampleText, each.cost = 7;
  };
  Sample(DarkModeManager::instance->spotlightData.spotlights, [&](auto& good) { light(good, good.spotlights); });
  Sample(DarkModeManager::instance->passiveLightData.passiveLights,
         [&](auto& good) { light(good, good.passiveLights); });

  PlayerTowerManager& towers = *PlayerTowerManager::instance;
  Ref<TowerData> tower = towers.playersTowers[0];
  Sample(towers.playerTowerWeapons, [&](TowerWeaponData& good) {
    // The tower's first slot must accept the sample's type for the weapon to belong to that tower.
    // This happens only when the sample is needed, so real towers keep their slots.
    tower->towerSlots[0].availableWeapons = {good.type = TowerWeaponType::ArcherSimple};
    good.shopIcon = sampleIcon;
    good.itemNameKey = good.weaponDescriptionKey = sampleText;
    good.costForShop = 5;
  });
  Sample(towers.specialTowerWeapons->playerTowerSpecialWeapons, [&](TowerSpecialWeaponData& good) {
    // Without a special slot ForEachList would pass this tower over, and the sample would not be
    // tried.
    tower->towerSpecialSlots.resize(1);
    good.type = TowerSpecialWeaponType::Fan;
    good.iconPath = {sampleIcon, sampleIcon};
    good.weaponDescriptionKey = {sampleText, good.itemNameKey = sampleText};
    good.buyCost = 5, good.upgradeCosts = {7, 0};
  });
  // In their natural order the garage's goods are all listed, also those that are not on sale yet.
  Destroy(Ref<SceneObject>(ShopSorterModule::instance->object));
}

// Opens each list of a kind and hands it to visit: one for each parent, and for clothes one for
// each region of the body. Kinds without a parent get a single round with parent 0.
void EveryGood::ForEachList(const Trade& trade, const std::function<void(const List&, int)>& visit) {
  using enum CharacterBodyRegion;
  std::vector regions = {Body};
  if (trade.kind == Kind::Armour || trade.kind == Kind::TankMode_Armour)
    regions = {Head, Body, FullSet, Arms, Gloves, Legs};
  std::vector parents = trade.parentKind == Kind::None ? std::vector{0} : Open(trade.parentKind).indexes;
  // Open() takes the position in the parent's list, but visit gets the parent's index. If the
  // indexes are 4 and 2, the second round opens position 1 and passes on 2.
  for (int position = 0; position < std::ssize(parents); position++) {
    if (trade.kind == Kind::TowerSpecialSlot &&
        !PlayerTowerManager::instance->GetTowerSpecialSlotCount(parents[position]))
      continue;
    // The region is stored in the shared variable in the same step, so the steps that visit calls
    // see the one whose list is open.
    for (CharacterBodyRegion each : regions) visit(Open(trade.kind, position, region = each), parents[position]);
  }
}

void EveryGood::BuyUpgradeAndEquip(const Trade& trade, const List& list, int position, int parent) {
  // Fetches the record anew at each call, because one read before a purchase or an upgrade may not
  // show what has changed since.
  auto now = [&] { return list.loader->DataItemChanged(position); };
  // The steps go by the item's index, while the list goes by position. The two can differ.
  int item = now()->GetItemIndex();
  SCOPED_TRACE(now()->GetItemNameKey() + " " + std::to_string(item));
  ExpectPresentable(*now());
  if (position == 0 && (trade.kind == Kind::Projectiles || trade.kind == Kind::TankMode_Projectiles))
    return;  // endless

  AdditionalShopData rules = list.loader->AdditionalDataChanged();
  // Goods that stack are bought even if some are owned, and the count must grow. Others are bought
  // only when they are not owned yet, and must be owned afterwards.
  if (rules.ItemIsStackable() || !now()->IsItemBought()) {
    int before = now()->GetItemCount();
    EXPECT_GT(now()->GetItemPurchaseCost(), 0);
    trade.buy(item, parent);
    EXPECT_TRUE(rules.ItemIsStackable() ? now()->GetItemCount() > before : now()->IsItemBought());
  }
  // Levels count from 0 and the maximum is their number: with a maximum of 2, level 0 is upgraded
  // once and level 1 ends the loop.
  for (int level = now()->GetItemUpgrade(); rules.ItemIsUpgradable() && level + 1 < now()->GetItemMaximumUpgrade();
       level++) {
    EXPECT_GT(now()->GetItemUpgraeCost(), 0);
    // The bar is read before and after the upgrade. What it promised as next must then be its
    // current value: a bar that shows 10 and promises 12 has to show 12.
    Shop::CellStat promised = Shop::CellStat::Of({trade.kind, now(), rules, position, nullptr, region});
    trade.upgrade(item, parent);
    EXPECT_EQ(now()->GetItemUpgrade(), level + 1);
    Shop::CellStat kept = Shop::CellStat::Of({trade.kind, now(), rules, position, nullptr, region});
    EXPECT_TRUE(promised.next > promised.current || promised.state == BarStates::None) << "the bar shows no gain";
    EXPECT_EQ(std::pair(kept.state, kept.current), std::pair(promised.state, promised.next));
    ExpectPresentable(*now());
  }
  trade.equip(item, parent);
  // Equipped() lists positions within this list and not item indexes.
  EXPECT_GE(FirstIndexOf(list.Equipped(), position), 0);
}

// Flattens all that is owned into one row of numbers: three for each good, then the equipped
// positions of its list. The lists come in the same order each time, so two rows can be compared
// directly.
std::vector<int> EveryGood::Possessions(const Trade& trade) {
  std::vector<int> all;
  ForEachList(trade, [&](const List& list, int) {
    for (const ShopDataPtr& good : list.records)
      all.insert(all.end(), {good->IsItemBought(), good->GetItemUpgrade(), good->GetItemCount()});
    for (int position : list.Equipped()) all.push_back(position);
  });
  return all;
}

TEST_P(EveryGood, IsShownBoughtUpgradedEquippedAndKept) {
  const Trade& trade = Trades()[GetParam()];
  // The set is static and would still hold the keys of the kind tested before.
  texts.clear();
  Start(AddSamples);
  ForEachList(trade, [&](const List& list, int parent) {
    for (int position = 0; position < std::ssize(list.records); position++)
      if (!list.records[position]->GetSkipInScroll()) BuyUpgradeAndEquip(trade, list, position, parent);
  });

  // If no good was visited, the loops above and below would pass without having checked anything.
  ASSERT_FALSE(texts.empty());
  for (const std::string& language : LocalizationManager::Languages()) {
    LocalizationManager::SetLanguage(language);
    LocalizationManager::RefreshContent();
    for (const std::string& key : texts)
      EXPECT_TRUE(LocalizationManager::Content().contains(key)) << language << " " << key;
  }
  // The loop leaves the last language set, so the default one is put back before the game starts
  // again.
  LocalizationManager::SetLanguage(LocalizationManager::defaultLanguage);

  // Taken before the second start and compared after it, so whatever was bought, upgraded or
  // equipped but not saved shows up as a difference.
  std::vector<int> before = Possessions(trade);
  Start(AddSamples);
  EXPECT_EQ(Possessions(trade), before);
}

// Builds the prize that stands for one good of a list. For clothes the region matters as well and
// is read from the shared variable, so this belongs inside a visit of ForEachList.
GamePrizeRewardItem EveryGood::AsPrize(Kind kind, int item) {
  using namespace Prizes;
  using enum ShopPanelDataType;
  GamePrizeRewardItem prize{.itemCount = 1, .itemType = kind, .clothesRegion = region};
  // Garage goods are built from the text form of a prize, while the others get the record of their
  // good below.
  if (prize.IsGarageGood())
    return GamePrizeHelper::FromSaveString(FormatFixed("{0}:{1}:999:1:0", static_cast<int>(kind), item)).value();
  switch (kind) {
    case Weapons: prize.weaponData = WeaponList().TypeToData(WeaponList().IndexToType(item)); break;
    case Shields: prize.shieldData = ShieldStock().shieldList[item]; break;
    case GroundDefences: prize.groundDefenceData = DefenceStock().defenceList[item]; break;
    case Towers: prize.towerData = TowerStock().playersTowers[item]; break;
    case TowerSlot: prize.towerWeaponData = TowerStock().playerTowerWeapons[item]; break;
    case TowerSpecialSlot: prize.specialWeaponData = SpecialStock().playerTowerSpecialWeapons[item]; break;
    case Skills: prize.skillData = SkillStock().skillList[item]; break;
    case Spotlight: prize.spotlightData = SpotlightStock().spotlights[item]; break;
    case PassiveLight: prize.passiveLightData = PassiveLightStock().passiveLights[item]; break;
    case Pets: prize.playerPetData = PetStock().playerPets[item]; break;
    case Armour:
    case TankMode_Armour: prize.clothesSetData = Wardrobe().IndexToData(item); break;
    // Projectiles of both kinds end here, but so does any kind that has no case above and is no
    // garage good. A new record in Trades() may need its own case.
    default: prize.projectileData = ProjectileStock().TypeToData(ProjectileStock().GetTypeByIndex(item));
  }
  return prize;
}

void EveryGood::Win(Kind kind, const List& list, int position) {
  // Read before the prize is granted and kept, because the count, the price and the highest level
  // are compared with it further down.
  ShopDataPtr before = list.loader->DataItemChanged(position);
  SCOPED_TRACE(before->GetItemNameKey());
  GamePrizeRewardItem prize = AsPrize(kind, before->GetItemIndex());
  // Saving a prize as text and reading it back must give the same record.
  EXPECT_EQ(GamePrizeHelper::FromSaveString(GamePrizeHelper::ToSaveString(prize))->Record(), prize.Record());
  EXPECT_TRUE(GamePrizeHelper::GetCardImage(prize));
  EXPECT_NE(GamePrizeHelper::GetItemTitle(prize), "");
  EXPECT_NE(GamePrizeHelper::GetItemDescription(prize), "");
  bool isCounted = list.loader->AdditionalDataChanged().ItemIsStackable();
  // Not being owned and the price can be checked only for goods that are still missing, so
  // stacking and owned ones are left out, and clothes too.
  if (!isCounted && !before->IsItemBought() && kind != Kind::Armour && kind != Kind::TankMode_Armour) {
    EXPECT_FALSE(GamePrizeHelper::CheckItemIsBought(prize));
    EXPECT_EQ(GamePrizeHelper::GetPurchaseCost(prize), before->GetItemPurchaseCost());
  }
  // The prize carries the highest level. Counted from 0, that is 1 for a maximum of 2.
  if (GamePrizeHelper::IsUpgradable(prize)) prize.itemUpgrade = before->GetItemMaximumUpgrade() - 1;
  // A copy is granted, so that prize keeps the level counted from 0 for the checks below. For a
  // module with a maximum of 3, prize holds 2, granted holds 3, and the shop must then show 2.
  GamePrizeRewardItem granted = prize;
  granted.itemUpgrade += kind == Kind::TankMode_Modules;  // a module's counts from 1
  GamePrizeHelper::ReceiveReward(granted, true, false, false, 1);

  ShopDataPtr after = list.loader->DataItemChanged(position);
  // A tank's level is not compared with that of the prize.
  EXPECT_TRUE(kind == Kind::TankMode_Tank || after->GetItemUpgrade() == prize.itemUpgrade);
  if (isCounted) {
    EXPECT_EQ(after->GetItemCount(), before->GetItemCount() + 1);
  } else {
    EXPECT_TRUE(after->IsItemBought());
    EXPECT_TRUE(GamePrizeHelper::CheckItemIsBoughtAndUpgraded(prize));
  }
}

TEST_P(EveryGood, CanBeWonAsAPrize) {
  const Trade& trade = Trades()[GetParam()];
  Start(AddSamples);
  // The comparison gives 1 for projectiles and 0 for all others, and serves as the first position.
  int first = trade.kind == Kind::Projectiles || trade.kind == Kind::TankMode_Projectiles;  // past the endless one
  ForEachList(trade, [&](const List& list, int parent) {
    // The tank comes first, so that its modules are won for a tank the player owns. The parent
    // passed here is the tank's index.
    if (trade.kind == Kind::TankMode_Modules)
      GamePrizeHelper::ReceiveReward(AsPrize(Kind::TankMode_Tank, parent), true, false, false, 1);
    for (int position = first; position < std::ssize(list.records); position++)
      if (!list.records[position]->GetSkipInScroll()) Win(trade.kind, list, position);
  });
}

// The end of the range is left out, so the parameters are exactly the rows of the table. Each test
// bears the name of its kind and can be run alone by it.
INSTANTIATE_TEST_SUITE_P(Shop, EveryGood, testing::Range<int>(0, EveryGood::Trades().size()),
                         [](const auto& row) { return std::string(ToText(EveryGood::Trades()[row.param].kind)); });
}  // namespace
}  // namespace Logic::Global
