/*
 * Sets the map's button for bonus levels: whether it shows, its mark, its count of stars and its
 * gray look. All of this comes from CheckStateMarker, which runs a frame after the start and reads
 * the island and stars from MainMapController. SetStarsList must have filled the thresholds before
 * that, since SetText takes the last one when all are reached. A click opens the bonus window or,
 * while the button is gray, shows the tooltip.
 */
#include "game/meta/map/bonus/MainMapBonusMarker.h"

#include "game/data/progress/DataManager.h"
#include "game/data/records/level/MapIslandData.h"
#include "game/data/tuning/GameConsts.h"
#include "game/meta/map/MainMapController.h"
#include "game/meta/map/UIMainMap.h"
#include "game/meta/map/bonus/BonusLevelItem.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/ui/framework/widgets/notices/UITips.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/controls/Button.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Material.h"
#include "runtime/storage/Saved.h"
#include "runtime/text/Format.h"

// With 10 stars for the first level and 5 more for each next one, the list is 10, 15, 20 and so
// on. SetText searches it by halves, so it must stay ascending.
void MainMapBonusMarker::SetStarsList() {
  amountStarsForLevel.clear();
  for (int i = 0; i < GameConsts::amountBonusLevelsInSeason; i++)
    amountStarsForLevel.push_back(GameConsts::needStarsForOpenBonusMarker +
                                  i * GameConsts::needStarsForOpenNextBonusLevel);
}

void MainMapBonusMarker::OnStart() {
  tooltip->Hide(true);
  button->clicked.Add(this, &Self::OnClicked);
  StartRoutine(CheckInNextFrame());
}

Routine MainMapBonusMarker::CheckInNextFrame() {
  co_await NextFrame();
  CheckStateMarker();
}

void MainMapBonusMarker::OnClicked() {
  isButtooInteractable ? map->OnButtonClickOpenBonusLevelWindow() : tooltip->Show();
}

void MainMapBonusMarker::CheckStateMarker() {
  bool isEnabled =
      MainMapController::IsMapStateEpisode() && MainMapController::instance->CurrentCompany() == IslandCompany::Default;
  // Mark and text are left as they are on other maps, where the button is hidden anyway.
  if (isEnabled) {
    SetMark();
    SetText();
  }
  SetButtonEnabling(isEnabled);
  SetButtonIntractable(AssetBundleManager::Instance().IsPlayerBundleLoaded());
}

void MainMapBonusMarker::SetMark() {
  const MapIslandData& island = *MainMapController::instance->CurrentIsland();
  bool isAnyWaiting = false;
  // Stops at the shorter of the two, as an island may have fewer episodes than there are
  // thresholds.
  for (int i = 0; i < std::min<int>(island.AmountEpisodes(), amountStarsForLevel.size()); i++) {
    int index = island.GetAbsoluteFirstEpisodeIndex() + i;
    // Waiting means that the stars suffice, the level was never begun and it has no result; one
    // such level is enough for the mark.
    isAnyWaiting |= amountStarsForLevel[i] <= MainMapController::instance->StarsValue() &&
                    !Saved::Has(BonusLevelItem::EnteredKey(index)) &&
                    Logic::Global::DataManager::instance->GetBonusLevelStatistics(index) < 1;
  }
  mark->SetActive(isAnyWaiting);
}

void MainMapBonusMarker::SetText() {
  int stars = MainMapController::instance->StarsValue();
  // Finds the first threshold above the stars, so one just reached gives way to the next: with 10,
  // 15 and 20, ten stars read 10/15. Past the last, 27 stars read 20/20.
  auto next = std::ranges::upper_bound(amountStarsForLevel, stars);
  int goal = next == amountStarsForLevel.end() ? amountStarsForLevel.back() : *next;
  valueStarsText->text = Format("{0}/{1}", std::min(stars, goal), goal);
}

void MainMapBonusMarker::SetButtonEnabling(bool isEnabled) {
  markerItem->SetActive(isEnabled);
  if (cachedCanvas) cachedCanvas->SetEnabled(isEnabled);
}

void MainMapBonusMarker::SetButtonIntractable(bool isEnabled) {
  isButtooInteractable = isEnabled;
  // The copy is made once and changed from then on, so other users of grayscaleMaterial keep their
  // look.
  if (!iconMaterialCopy) iconMaterialCopy.reset(Content::CopyRecord(grayscaleMaterial).Get());
  Color tint = isEnabled ? normalTint : grayscaleTint;
  iconMaterialCopy->SetNumber(MatPropName_GrayscaleEffectAmount,
                              isEnabled ? normalEffectAmount : grayscaleEffectAmount);
  iconMaterialCopy->SetVector(MatPropName_GrayscaleTint, {tint.r, tint.g, tint.b, tint.a});
  // The icons get a plain pointer, while this object owns the copy, which must therefore live as
  // long as they draw with it.
  for (Ref<Graphic> icon : grayscaleIcons) icon->material = iconMaterialCopy.get();
}
