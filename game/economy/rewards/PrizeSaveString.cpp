/*
 * Turns a reward into its save text and back. When saving, InnerTypeOf boils the record down to
 * one number; when loading, FindRecord uses the kind to turn that number into a record again. The
 * two switches mirror each other, so a kind must be given the same sort of number in both, or
 * saved rewards come back as something else. The layout of the text is left to
 * SaveStringToGameItemConverter.
 */
#include "game/economy/rewards/GamePrizeHelper.h"
#include "game/economy/rewards/PrizeRecords.h"
#include "game/economy/rewards/SaveStringToGameItemConverter.h"

namespace {

// The number is an enum value for most castle goods, a place in a list for towers and clothes, and
// a uid for garage goods. It is 0 for kinds that have none, such as gold, and for a missing
// record, which HasRecord logs.
int InnerTypeOf(const GamePrizeRewardItem& item) {
  using enum ShopPanelDataType;
  if (!Prizes::HasRecord(item)) return 0;
  switch (item.itemType) {
    case Weapons: return static_cast<int>(item.weaponData->playerWeaponType);
    case Projectiles:
    case TankMode_Projectiles: return static_cast<int>(item.projectileData->prefabType);
    case Shields: return static_cast<int>(item.shieldData->shieldType);
    case GroundDefences: return static_cast<int>(item.groundDefenceData->prefabType);
    // Towers are saved by their place in the list, so reordering that list changes what existing
    // saves mean. The same goes for the clothes sets below.
    case Towers: {
      int index = 0;
      return Prizes::TowerStock().TryTowerDataToIndex(item.towerData, index) ? index : 0;
    }
    case TowerSlot: return static_cast<int>(item.towerWeaponData->type);
    case Armour:
    case TankMode_Armour: return Prizes::Wardrobe().DataToIndex(item.clothesSetData);
    case Skills: return static_cast<int>(item.skillData->skillType);
    case TowerSpecialSlot: return static_cast<int>(item.specialWeaponData->type);
    case Spotlight: return static_cast<int>(item.spotlightData->spotlightType);
    case PassiveLight: return static_cast<int>(item.passiveLightData->lightType);
    case Pets: return static_cast<int>(item.playerPetData->PetType);
    case Decorations: return static_cast<int>(item.decorationsName);
    case DecorationsBackground: return static_cast<int>(item.decorationTheme);
    // The kind is tested before the cast, which throws std::bad_cast for a record without a uid.
    default: return item.IsGarageGood() ? dynamic_cast<IHasUIDGetter&>(*item.Record()).Uid() : 0;
  }
}

// Modules are listed only under their tanks. The search runs over the data of all tanks, not over
// the garage, so it also finds modules the player doesn't own. Null means that no tank has the
// uid.
Ref<TankModeTankModuleData> ModuleOfAnyTank(int uid) {
  for (const Ref<TankModeTankData>& tank : Prizes::TankMode::TanksDataContainer().GetAll())
    if (Ref<TankModeTankModuleData> found = tank->GetModuleDataByUID(uid)) return found;
  return nullptr;
}

// The item's kind must be set already, as it decides which one field is filled. The casts take any
// number unchecked.
void FindRecord(GamePrizeRewardItem& item, int inner) {
  using namespace Prizes;
  using enum ShopPanelDataType;
  switch (item.itemType) {
    case Weapons: item.weaponData = WeaponList().TypeToData(PlayerWeaponType(inner)); break;
    case Projectiles:
    case TankMode_Projectiles: item.projectileData = ProjectileStock().TypeToData(ProjectileType(inner)); break;
    case Shields: item.shieldData = ShieldStock().TypeToData(ShieldType(inner)); break;
    case GroundDefences: item.groundDefenceData = DefenceStock().TypeToData(GroundDefenceType(inner)); break;
    case Towers: item.towerData = TowerStock().IndexToData(inner); break;
    case TowerSlot: item.towerWeaponData = TowerStock().WeaponTypeToData(TowerWeaponType(inner)); break;
    case Armour:
    case TankMode_Armour: item.clothesSetData = Wardrobe().IndexToData(inner); break;
    case Skills: item.skillData = SkillStock().TypeToData(SkillType(inner)); break;
    case TowerSpecialSlot: item.specialWeaponData = SpecialStock().TypeToData(TowerSpecialWeaponType(inner)); break;
    case Spotlight: item.spotlightData = SpotlightStock().TypeToData(SpotlightType(inner)); break;
    case PassiveLight: item.passiveLightData = PassiveLightStock().TypeToData(PassiveLightType(inner)); break;
    case Pets: item.playerPetData = PetStock().TypeToData(Model::Enums::PlayerPetType(inner)); break;
    // For decorations the enum value itself is what the item keeps, so there is nothing to look
    // up.
    case Decorations: item.decorationsName = DecorationItemId(inner); break;
    case DecorationsBackground: item.decorationTheme = DecorationTheme(inner); break;
    case TankMode_Tank: item.tankModeTankData = TankMode::TanksDataContainer()[inner]; break;
    case TankMode_Modules: item.tankModeTankModuleData = ModuleOfAnyTank(inner); break;
    case TankMode_Weapons: item.tankModeWeaponData = TankMode::WeaponsDataContainer()[inner]; break;
    case TankMode_Skills: item.tankModeSkillData = TankMode::SkillsDataContainer()[inner]; break;
    case TankMode_Shields: item.tankModeShieldData = TankMode::ShieldsDataContainer()[inner]; break;
    case TankMode_Equipment: item.tankModeSubweaponData = TankMode::SubWeaponsDataContainer()[inner]; break;
    // Kinds such as gold are complete with their count.
    default: break;
  }
}

}  // namespace

// The values stand in the order of the converter's fields, which is also their order in the text.
std::string GamePrizeHelper::ToSaveString(const Item& item) {
  return SaveStringToGameItemConverter{item.itemType, InnerTypeOf(item), item.clothesRegion, item.itemCount,
                                       item.itemUpgrade}
      .ToString();
}

// Gives no reward for the kind None. Malformed text doesn't end up there: the
// std::invalid_argument from the converter passes through to the caller.
std::optional<GamePrizeRewardItem> GamePrizeHelper::FromSaveString(const std::string& text) {
  auto saved = SaveStringToGameItemConverter::FromString(text);
  if (saved.ItemType == ShopPanelDataType::None) return {};
  Item item{.itemCount = saved.ItemCount,
            .itemUpgrade = saved.ItemUpgrade,
            .itemType = saved.ItemType,
            .clothesRegion = saved.ClothesRegion};
  // Comes last because it reads the kind set above. The reward is returned even if its record
  // wasn't found; that shows when a later check calls HasRecord.
  FindRecord(item, saved.ItemInnerType);
  return item;
}
