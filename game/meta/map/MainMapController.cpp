/*
 * Builds the strip of episodes for one island and leads from island to island. OnCreated chooses
 * the island; OnStart spawns its strip and then has the camera take its bounds from mapSize,
 * containerSize and levelMarkers, so that order must hold. SeasonEnterItself repeats this for
 * another island in timed steps, and ForceEnterInEpisodes does it at once when an awaited bundle
 * is installed. Company, stars and the camera's starting level all depend on currentIsland, which
 * has to be set before they are asked for.
 */
#include "game/meta/map/MainMapController.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/Logger.h"
#include "game/data/progress/DataManager.h"
#include "game/data/records/story/ComicsData.h"
#include "game/meta/map/EpisodeContainer.h"
#include "game/meta/map/MainMapCameraController.h"
#include "game/meta/map/MapIslandContainer.h"
#include "game/meta/map/bonus/MainMapBonusMarker.h"
#include "game/meta/map/islands/MainMapIsland.h"
#include "game/meta/map/markers/MainMapMarker.h"
#include "game/meta/map/strip/MainMapLoadNewLevelPlate.h"
#include "game/meta/map/strip/UnderConstructionEpisode.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "game/modes/tankworld/models/TankModeLevelModel.h"
#include "game/modes/tankworld/models/TankModeManager.h"
#include "game/modes/tankworld/models/TankModeModel.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/tutorials/TutorialSystemManager.h"
#include "runtime/content/Content.h"
#include "runtime/graphics/Sprite.h"
#include "runtime/storage/Saved.h"

using Logic::Global::DataManager;
using Logic::Global::GameMode::TankMode::TankModeManager;

namespace {
constexpr float episodeHeight = 0.1f;

// A day that was left in pause counts until the next visit to the map, unless another level was played since. One of
// the tank's never does: whoever comes here from the menu has chosen the castle's road.
LoadingScreen::LastSceneData WhereThePlayerComesFrom() {
  LoadingScreen::LastSceneData last = LoadingScreen::instance->GetLastSceneData();
  // Taken out of the snapshots even when it does not count now, so a paused day can decide one
  // visit at most.
  auto leftInPause = LoadingScreen::instance->SceneSnapshots.extract("UIPauseWindow");
  bool isFromLevel = last.sceneName == SceneIndex::LevelScene || last.sceneName == SceneIndex::TankMode;
  // From the shop, with a castle level in pause, the paused level decides; straight from a level,
  // that level does.
  bool counts = leftInPause && !isFromLevel && leftInPause.mapped().sceneName != SceneIndex::TankMode;
  return counts ? leftInPause.mapped() : last;
}
}  // namespace

void MainMapController::OnCreated() {
  if (!instance) instance = this;
  if (lastMapState > MapState::EPISODES) lastMapState = MapState::ISLANDS;
  // Comes before SetStarsValue, which takes its range of levels from this island.
  currentIsland = IslandToOpen();
  SetStarsValue();
}

// The one that the player comes from, or else the campaign's.
Ref<MapIslandData> MainMapController::IslandToOpen() {
  const MapIslandContainer& islands = MapIslandContainer::Instance();
  // Ask once only: the call uses up the paused snapshot.
  LoadingScreen::LastSceneData from = WhereThePlayerComesFrom();
  Ref<MapIslandData> island;
  if (from.sceneName == SceneIndex::TankMode)
    island = islands.GetIslandByLevelId(from.levelIndex, IslandCompany::Tank);
  else if (from.sceneName == SceneIndex::LevelScene)
    island = from.bonusLevel ? islands.GetIslandByBonusLevelId(from.levelIndex, IslandCompany::Default)
                             : islands.GetIslandByLevelId(from.levelIndex, IslandCompany::Default);
  else if (from.sceneName == SceneIndex::ShopScene)
    island = islandShownLast;
  // Null for a scene not named above, such as a first start, and also when no island holds the
  // level.
  return island ? island : islands.GetIslandByLevelId(DataManager::instance->LastOpenedLevel, IslandCompany::Default);
}

void MainMapController::OnEnabled() {
  // Taken off again in OnDisabled, so a map that is switched off does not rebuild itself when a
  // bundle arrives.
  AssetBundleManager::onBundleReadyForUpdate.Add(this, &MainMapController::BundleReadyForInstall);
  AssetBundleManager::onBundleUpdated.Add(this, &MainMapController::BundleInstalled);
}

void MainMapController::OnDisabled() {
  AssetBundleManager::onBundleReadyForUpdate.Remove(this, &MainMapController::BundleReadyForInstall);
  AssetBundleManager::onBundleUpdated.Remove(this, &MainMapController::BundleInstalled);
  lastMapState = CurrentMapState();
  // Read when the map is next created, to return from the shop to the same island.
  islandShownLast = currentIsland;
}

void MainMapController::OnStart() {
  SpawnSeasonEpisodes(currentIsland);
  MainMapCameraController::instance->CheckMapState();
  CheckTutorials();
}

void MainMapController::CheckTutorials() {
  if (TankModeManager::IsTankModeAvailable && Saved::Has("MapIslandClicked"))
    GameTutorial::TutorialSystemManager::Instance().StartTutorial(GameTutorial::Data::TutorialName::TankMap, false);
}

IslandCompany MainMapController::CurrentCompany() const {
  return currentIsland ? currentIsland->company : IslandCompany::Default;
}

Ref<MainMapMarker> MainMapController::LastOpenedLevelMarker() const {
  int level = CurrentCompany() == IslandCompany::Tank ? TankModeManager::LevelsModel()->LastOpenedLevel()
                                                      : DataManager::instance->LastOpenedLevel;
  // A marker's levelIndex is one above the opened level's number: level 4 is found at marker 5.
  // The result is null when that level is not on the present strip.
  for (Ref<EpisodeContainer> episode : allSpawnedEpisodes)
    for (Ref<MainMapMarker> marker : episode->GetAllBelow<MainMapMarker>())
      if (marker->levelIndex == level + 1) return marker;
  return nullptr;
}

// The strip

std::string MainMapController::EpisodePath(IslandCompany company) {
  if (company != IslandCompany::Tank) return "Prefabs/MainMap/Episodes/Episode_";
  return "Prefabs/EventMap/" + TankModeManager::MainModel()->modeName + "Episodes/Episode_";
}

// An episode may be drawn before its levels are made; nobody is led into such an empty land.
int MainMapController::EpisodesWithLevels(IslandCompany company) {
  int levels = company == IslandCompany::Tank ? TankModeManager::LevelsModel()->AmountLevels()
                                              : DataManager::instance->allowedLevelCount;
  // Rounds up, so an episode that is only begun counts: at ten levels each, 41 levels give (41 +
  // 9) / 10 = 5.
  return (levels + MapIslandData::c_levelsPerEpisode - 1) / MapIslandData::c_levelsPerEpisode;
}

void MainMapController::SpawnSeasonEpisodes(Ref<MapIslandData> island) {
  // The lower of the two limits holds, so neither undrawn episodes nor ones without levels are
  // asked for.
  int highest = std::min(targetEpisodeCount, EpisodesWithLevels(island->company));
  int first = island->GetAbsoluteFirstEpisodeIndex();
  int last = std::min(highest, first + island->AmountEpisodes());
  // Indices count from 0, the names of the templates from 1. A first index of 10 with five
  // episodes and a highest of 14 spawns numbers 11 to 14.
  SpawnEpisodes(EpisodePath(island->company), first + 1, last);
  // The tank's road goes on if another island is linked to this one, the campaign's if episodes
  // with levels lie beyond it.
  bool goesOn = island->company == IslandCompany::Tank ? bool(island->GetRelatedIslandWithThis()) : last < highest;
  // Must be set before InitEpisodes, which chooses the end of the strip by it.
  NextSeasonAvailable = AssetBundleManager::Instance().CheckFullIndicator(island) && goesOn;
  loadNewLevelPlate->SetLoadNewLevelPlateSprite(island);
  InitEpisodes(island);
}

// Adds to allSpawnedEpisodes without emptying it, so the old strip must be cleared first or its
// episodes would be measured again with the new ones.
void MainMapController::SpawnEpisodes(const std::string& path, int first, int last) {
  float x = 0;
  for (int number = first; number <= last; number++) {
    Ref<SceneObject> source = Content::LoadTemplate(path + std::to_string(number));
    // A missing template leaves no gap, as x grows only by episodes that are placed.
    if (!source) continue;
    Ref<EpisodeContainer> episode = Copy(source)->Get<EpisodeContainer>();
    allSpawnedEpisodes.push_back(episode);
    episode->transform.SetPosition({x, episodeHeight, 0});
    // Widths of 20 give the places 0, 20 and 40. EpisodeSize already has the overlap taken off, so
    // neighbours lap over each other.
    x += episode->EpisodeSize.x;
  }
}

void MainMapController::InitEpisodes(Ref<MapIslandData> island) {
  // Markers and size are built anew from the whole list, in the order of the episodes, so a
  // marker's index is its place on the strip.
  levelMarkers.clear();
  mapSize = {};
  for (Ref<EpisodeContainer> episode : allSpawnedEpisodes) {
    mapSize = {mapSize.x + episode->EpisodeSize.x, std::max(mapSize.y, episode->EpisodeSize.y)};
    AddMarkerPoints(episode->listOfPoints);
  }
  bool isEmpty = allSpawnedEpisodes.empty();
  if (isEmpty) Dev::Logger::LogError("The island " + island->islandName + " has no episode");
  // An empty strip has no front episode, so the closing one lends its size and the camera still
  // gets a width to work with.
  Vector3 size = (isEmpty ? lastEpisodeTemplate : allSpawnedEpisodes.front())->EpisodeSize;
  containerSize = {size.x, size.y};
  // An empty strip gets the closing episode even when a next season is available.
  NextSeasonAvailable && !isEmpty ? EndInClouds() : EndInClosingEpisode(island);
}

void MainMapController::AddMarkerPoints(const std::vector<Ref<SceneObject>>& points) {
  for (Ref<SceneObject> point : points) levelMarkers.push_back(point->transform);
}

void MainMapController::EndInClouds() {
  // Two episodes of 20 make 40, and half a container more makes 50; the clouds then stand at 32.
  // The camera takes a whole container off again, so its view ends at 30, the right edge of the
  // last episode.
  mapSize.x += containerSize.x / 2;
  cloudsAtEnd->transform.SetPosition({mapSize.x - containerSize.x + 2, 0, 0});
  cloudsAtEnd->SetActive(true);
}

void MainMapController::EndInClosingEpisode(Ref<MapIslandData> island) {
  // Placed before its own width is added, since mapSize.x is then the next free place: 40 after
  // two episodes of 20.
  lastEpisodeTemplate->transform.SetPosition({mapSize.x, episodeHeight, 0});
  mapSize.x += containerSize.x;
  // Borrows the picture of the third episode from the end: index 2 of five, or index 0 when there
  // are three or fewer. With none spawned, it keeps the picture it has.
  if (int count = static_cast<int>(allSpawnedEpisodes.size()))
    lastEpisodeTemplate->SetEpisodeSprite(allSpawnedEpisodes[std::max(count - 3, 0)]->GetEpisodeSprite());
  lastEpisodeTemplate->object.SetActive(true);
  if (constructionEpisode) constructionEpisode->ActivateLoadObject(island);
  cloudsAtEnd->SetActive(false);
}

void MainMapController::ClearOldEpisodes() {
  // The list is emptied before the first episode is destroyed. levelMarkers keeps its old entries
  // until InitEpisodes, so it must not be used in between.
  for (Ref<EpisodeContainer> episode : std::exchange(allSpawnedEpisodes, {}))
    Destroy(Ref<SceneObject>(episode->object));
}

void MainMapController::SetStarsValue() {
  std::vector<int> stars = DataManager::instance->GetAllLevelStatistics();
  int first = currentIsland->GetAbsoluteFirstLevelIndex();
  // The end is exclusive and cut to the statistics there are: from level 50 with 50 levels and 70
  // entries, 50 to 69 are summed.
  int end = std::min(first + currentIsland->AmountLevels(), static_cast<int>(stars.size()));
  starsValue = 0;
  for (int level = first; level < end; level++) starsValue += stars[level];
}

void MainMapController::RefreshStars() {
  SetStarsValue();
  if (bonusMarker) bonusMarker->CheckStateMarker();
}

// From one island to another

void MainMapController::LoadNextSeasonInner() { SeasonEnter(currentIsland->GetRelatedIslandWithThis(), true); }

void MainMapController::SeasonEnter(Ref<MapIslandData> islandData, bool clearOldEpisodes) {
  // Blocked input also means that a change may be under way, so a second click starts no second
  // routine. A null island, when none follows, is ignored too.
  if (!islandData || InputManager::Instance().isMapBlockInput) return;
  const MapIslandContainer& islands = MapIslandContainer::Instance();
  // These two are entered without asking for a bundle; another island needs at least one episode
  // in one.
  bool isPackaged = islandData == islands.summer || islandData == islands.tankSummer;
  if (!isPackaged && !AssetBundleManager::Instance().IsAnyEpisodeInBundle(islandData)) return;
  InputManager::Instance().isMapBlockInput = true;  // until the curtain is gone
  seasonChange = StartRoutine(SeasonEnterItself(islandData, clearOldEpisodes));
}

Routine MainMapController::SeasonEnterItself(Ref<MapIslandData> island, bool clearOldEpisodes) {
  EventManager::mapSeasonLoadStart();
  // The steps take 0.75 seconds in all: the old strip goes after 0.4, the new one is spawned at
  // 0.5, and the camera is placed at 0.625, before the map is announced as loaded.
  co_await Seconds(0.4f);
  if (clearOldEpisodes) ClearOldEpisodes();
  cloudsAtEnd->SetActive(false);
  HideIslands();
  co_await Seconds(0.1f);
  // Set before the camera and the stars are brought up to date, as both read it.
  currentIsland = island;
  SpawnSeasonEpisodes(island);
  co_await Seconds(0.125f);
  MainMapCameraController::instance->CheckMapState();
  co_await Seconds(0.125f);
  EventManager::mapSeasonLoaded();
  RefreshStars();
  EventManager::TriggerEvent(GameEventType::ON_MAINMAP_LOADING_SCREEN_FADE_OUT);
  if (Start_Ads::instance) Start_Ads::instance->Show_Small_Banner();
  const MapIslandContainer& islands = MapIslandContainer::Instance();
  if (island == islands.desert) ComicsManager::Instance().ShowComics(ComicsStoryType::DesertIntroduction, false);
  if (island == islands.winter) ComicsManager::Instance().ShowComics(ComicsStoryType::AutumnEnd, false);
}

void MainMapController::ForceEnterInEpisodes(Ref<MapIslandData> islandData) {
  // A season change still waiting would otherwise resume and spawn its own strip on top of this
  // one.
  seasonChange.Stop();
  // Switched off first, because the new strip may end in clouds; if it does not,
  // EndInClosingEpisode switches it on again.
  lastEpisodeTemplate->object.SetActive(false);
  ClearOldEpisodes();
  cloudsAtEnd->SetActive(false);
  SpawnSeasonEpisodes(islandData);
  // The camera reads this to find the level to open at, so it must be set before CheckMapState.
  currentIsland = islandData;
  MainMapCameraController::instance->CheckMapState();
  RefreshStars();
}

void MainMapController::BundleInstalled() {
  // Clearing the flag in the same step rebuilds the strip once for each awaited download; other
  // bundles leave the map alone.
  if (std::exchange(bundleLoadingInProgress, false)) ForceEnterInEpisodes(currentIsland);
}

void MainMapController::HideIslands() {
  for (Ref<MainMapIsland> island : allSpawnedIslands) island->SetIslandState(false);
}

// Points out the island that must be finished first.
void MainMapController::ClickBlockedIsland() {
  // Relies on the islands being listed in the order of play. If none is blocked, the search ends
  // past the last one, and the last one shakes; if the first is blocked or the list is empty,
  // nothing does.
  auto blocked = std::ranges::find_if(allSpawnedIslands, [](Ref<MainMapIsland> each) { return each->IslandBlocked(); });
  if (blocked != allSpawnedIslands.begin()) (*std::prev(blocked))->ShakeAfterBlockedClick();
}
