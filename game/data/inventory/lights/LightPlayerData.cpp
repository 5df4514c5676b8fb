/*
 * Keeps what the player owns of one kind of light: bought flags, upgrades and the selected index,
 * held in memory and written to Saved by the setters. InitializeDataReader has to run first, since
 * it sizes both state lists to Lights() and later access goes through .at(). Changes pass through
 * SetBought, SetUpgrade and Select, which store a value and then save it; BuyItem and the one-step
 * UpgradeItem send their messages after that. Icons, descriptions and costs come from the light's
 * record, where the upgrade picks the level entry.
 */
#include "game/data/inventory/lights/LightPlayerData.h"

#include <stdexcept>

#include "game/core/util/Logger.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/RecordArt.h"
#include "game/data/records/UpgradeTable.h"
#include "game/level/night/DarkModeManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

namespace {
// These overloads let the template read fields that the two record types name differently. A
// further light type needs its own KindOf and LevelsOf here.
SpotlightType KindOf(const SpotlightTowerData& light) { return light.spotlightType; }
PassiveLightType KindOf(const PassiveLightingData& light) { return light.lightType; }
const auto& LevelsOf(const SpotlightTowerData& light) { return light.spotlights; }
const auto& LevelsOf(const PassiveLightingData& light) { return light.passiveLights; }

Ref<Sprite> SpriteOf(const auto& light, const std::string& sheet, int index) {
  return RecordArt{light.isLoadedInBundle, light.bundleType}.Sheet("", sheet)[index];
}

bool HasTemplateName(const std::string& name, const char* use, int index) {
  if (name.empty()) Dev::Logger::LogError(FormatFixed("No {0} prefab path for {1} item", use, index));
  return !name.empty();
}

// An empty name and a template that fails to load are logged with different messages, and both
// give null. The name is tested first, so DarkModeManager::instance is needed only when there is
// something to load.
Ref<SceneObject> LoadLight(const std::string& name, const char* use, int index) {
  if (!HasTemplateName(name, use, index)) return nullptr;
  Ref<SceneObject> prefab = Content::LoadTemplate(DarkModeManager::instance->lightResourcePath + name);
  if (!prefab) Dev::Logger::LogError(FormatFixed("No {0} prefab for {1} item", use, index));
  return prefab;
}
}  // namespace

template <class TData, class TType>
void LightPlayerData<TData, TType>::InitializeDataReader() {
  // The loop below writes with unchecked indexes, so both lists need one entry per light before it
  // starts.
  boughtStates.assign(Lights().size(), 0);
  upgradeStates.assign(Lights().size(), 0);
  for (int i = 0; i < GetItemCount(); i++) {
    // Only a 1 counts as bought. The fallback is 1 for the first light and 0 for the others.
    boughtStates[i] = TryLoadSavedInt(KeyAt(this->IsBoughtSaveString(), i), i == 0, "") == 1;
    int upgrade = LoadSavedInt(KeyAt(this->UpgradeSaveString(), i), 0);
    // An upgrade that the light does not have is read as 0: with 3 levels a saved 2 stays, a saved
    // 3 becomes 0. Only the value in memory changes, the saved number is left alone.
    upgradeStates[i] = HaveUpgrade(i, upgrade) ? upgrade : 0;
  }
  selected = LoadSavedInt(this->SelectSaveString(), 0);
  // NoItem is a valid choice and is kept. Another index outside the list becomes the first light,
  // or NoItem when the list is empty.
  if (selected != NoItem && !HaveIndex(selected)) selected = Lights().empty() ? NoItem : 0;
}

template <class TData, class TType>
void LightPlayerData<TData, TType>::OverrideData(int newSelected, const std::vector<int>& newBoughtStates) {
  // The first light stays bought whatever the restored list says, and a light without an entry in
  // it becomes not bought.
  for (int i = 0; i < GetItemCount(); i++)
    RestoreValue(FormatFixed("Cannot overwrite {0} {1} 'isBought' data", Noun(), i),
                 [&] { SetBought(i, i == 0 || EntryOr(newBoughtStates, i, 0) == 1); });
  if (Lights().empty()) return;
  RestoreValue("Cannot overwrite selected " + Noun() + " data", [&] {
    // Select throws on a wrong index before it assigns, so this line decides what stays selected
    // then: the first light, not the earlier choice.
    selected = 0;
    Select(newSelected);
  });
}

template <class TData, class TType>
void LightPlayerData<TData, TType>::OverrideData(const std::vector<int>& newUpgradeStates) {
  for (int i = 0; i < GetItemCount(); i++)
    RestoreValue(FormatFixed("Cannot overwrite {0} {1} 'upgrade' data", Noun(), i), [&] {
      // If SetUpgrade refuses the restored value, the light is left at 0 and not at the upgrade it
      // had before.
      upgradeStates.at(i) = 0;
      SetUpgrade(i, EntryOr(newUpgradeStates, i, 0));
    });
}

// Hands the index back so that the check can stand inside an expression, as in Light and Select.
template <class TData, class TType>
int LightPlayerData<TData, TType>::Checked(int index) const {
  if (!HaveIndex(index)) throw std::out_of_range(FormatFixed("No {0} in {1} array", index, Noun()));
  return index;
}

template <class TData, class TType>
void LightPlayerData<TData, TType>::SetBought(int index, int value) {
  // A wrong index throws here, before anything is saved.
  boughtStates.at(index) = value;
  Saved::SetInt(KeyAt(this->IsBoughtSaveString(), index), value);
}

template <class TData, class TType>
void LightPlayerData<TData, TType>::SetUpgrade(int index, int value) {
  // HaveUpgrade itself throws for a wrong index, so this message is about a good index with an
  // upgrade outside its levels.
  if (!HaveUpgrade(index, value)) throw std::out_of_range(FormatFixed("Can't set {0} upgrade for {1}", index, Noun()));
  upgradeStates.at(index) = value;
  Saved::SetInt(KeyAt(this->UpgradeSaveString(), index), value);
}

template <class TData, class TType>
void LightPlayerData<TData, TType>::Select(int value) {
  selected = value == NoItem ? NoItem : Checked(value);
  Saved::SetInt(this->SelectSaveString(), selected);
}

template <class TData, class TType>
int LightPlayerData<TData, TType>::Find(TType type) const {
  return FirstIndexWhere(Lights(), [type](Ref<TData> light) { return KindOf(*light) == type; });
}

template <class TData, class TType>
int LightPlayerData<TData, TType>::IndexOrThrow(TType type, const std::string& name) const {
  int index = Find(type);
  if (index < 0) throw std::out_of_range("No " + name + " in " + Noun() + " array");
  return index;
}

template <class TData, class TType>
TType LightPlayerData<TData, TType>::IndexToType(int index) const {
  return KindOf(Light(index));
}

template <class TData, class TType>
Ref<TData> LightPlayerData<TData, TType>::TypeToData(TType type) const {
  return EntryOr(Lights(), Find(type), nullptr);
}

// A light already owned is left alone, with no second message. A prize is stored and saved like a
// purchase but not announced.
template <class TData, class TType>
void LightPlayerData<TData, TType>::BuyItem(int index, bool isPrize) {
  if (GetItemIsBought(index)) return;
  SetBought(index, 1);
  if (!isPrize) AnnouncePurchase(index);
}

template <class TData, class TType>
bool LightPlayerData<TData, TType>::EquipItem(int index) {
  // The index is checked before the comparison, so a wrong one throws; false means only that the
  // light was selected already.
  if (Checked(index) == selected) return false;
  Select(index);
  return true;
}

// At the last level this does nothing: with 3 levels and upgrade 2, next is 3, which HaveUpgrade
// rejects. From upgrade 1 it stores 2 and announces it.
template <class TData, class TType>
void LightPlayerData<TData, TType>::UpgradeItem(int index) {
  int next = GetItemUpgrade(index) + 1;
  if (!HaveUpgrade(index, next)) return;
  SetUpgrade(index, next);
  AnnounceUpgrade(index);
}

// Jumps straight to the target, so 0 to 2 is one save, and sends no message. A target that is
// missing or not above the present upgrade is ignored, but a wrong index still throws.
template <class TData, class TType>
void LightPlayerData<TData, TType>::UpgradeItem(int index, int targetUpgrade) {
  if (HaveUpgrade(index, targetUpgrade) && GetItemUpgrade(index) < targetUpgrade) SetUpgrade(index, targetUpgrade);
}

template <class TData, class TType>
int LightPlayerData<TData, TType>::GetMaxUpgrade(int index) const {
  return static_cast<int>(LevelsOf(Light(index)).size());
}

// Reads the entry of the upgrade the light has now, not of the next one: at upgrade 1 it is the
// cost in entry 1.
template <class TData, class TType>
int LightPlayerData<TData, TType>::GetItemUpgradeCost(int index) const {
  return LevelsOf(Light(index)).at(GetItemUpgrade(index)).cost;
}

template <class TData, class TType>
std::string LightPlayerData<TData, TType>::GetItemDescription(int index, int upgrade) const {
  return LevelsOf(Light(index)).at(upgrade).descriptionKey;
}

template <class TData, class TType>
Ref<Sprite> LightPlayerData<TData, TType>::GetItemIcon(int index, int upgrade) const {
  const auto& level = LevelsOf(Light(index)).at(upgrade);
  return SpriteOf(Light(index), level.shopTexturePath, level.shopSpriteIndex);
}

// NoItem is answered before Light is called, because Light takes only real indexes.
template <class TData, class TType>
Ref<SceneObject> LightPlayerData<TData, TType>::GetItemShopPrefab(int index) const {
  return index == NoItem ? nullptr : LoadLight(Light(index).shopPrefabName, "shop", index);
}

template <class TData, class TType>
bool LightPlayerData<TData, TType>::IsAnyItemBought() const {
  // The statistics are asked for by an index one lower than the level number, so 72 becomes 71.
  return Logic::Global::DataManager::instance->GetLevelStatistics(GetLevelToBlockUntil() - 1) > 0;
}

template <class TData, class TType>
Ref<SceneObject> LightPlayerData<TData, TType>::GetItemPrefab(int index) const {
  return index == NoItem ? nullptr : LoadLight(Light(index).gamePrefabName, "game", index);
}

// Looks the light up by its type, so another record of the same type finds it too. The data must
// not be null.
template <class TData, class TType>
Ref<SceneObject> LightPlayerData<TData, TType>::GetItemPrefab(Ref<TData> data) const {
  int index = Find(KindOf(*data));
  return index < 0 ? nullptr : GetItemPrefab(index);
}

template <class TData, class TType>
Ref<Sprite> LightPlayerData<TData, TType>::GetItemSprite(int index, int upgrade) const {
  if (index == NoItem) return nullptr;
  // This also checks the index, so the unchecked [upgrade] further down stays within the levels.
  if (!HaveUpgrade(index, upgrade))
    throw std::out_of_range(FormatFixed("Can't read {0} upgrade for {1} {2}", upgrade, index, Noun()));
  // Without a shop prefab name the light has no sprite, whatever its level entry holds; the gap is
  // logged.
  if (!HasTemplateName(Light(index).shopPrefabName, "shop", index)) return nullptr;
  const auto& level = LevelsOf(Light(index))[upgrade];
  return SpriteOf(Light(index), level.texturePath, level.spriteIndex);
}

// True at the first light that is both bought and marked as loaded in a bundle; whether the bundle
// is loaded yet is not asked.
template <class TData, class TType>
bool LightPlayerData<TData, TType>::AnyNeededDataInBundle() const {
  for (int i = 0; i < GetItemCount(); i++)
    if (GetItemIsBought(i) && IsInPlayerBundle(i)) return true;
  return false;
}

// The method bodies are in this .cpp, so each pair of types in use has to be instantiated here, or
// its users will not link.
template class LightPlayerData<SpotlightTowerData, SpotlightType>;
template class LightPlayerData<PassiveLightingData, PassiveLightType>;
