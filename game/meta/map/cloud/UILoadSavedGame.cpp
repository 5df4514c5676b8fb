/*
 * Compares the day reached on the device with that in a cloud snapshot, shows both, and carries
 * out the player's choice. A snapshot must first pass OnRemoteDataLoaded; until then either button
 * closes the window with an error. Taking the recommended side acts at once, the other asks for
 * confirmation. Keeping the local side saves it on the spot, while the cloud side runs as a
 * routine that may load the main scene and wait for bundles before it replaces the progress.
 */
#include "game/meta/map/cloud/UILoadSavedGame.h"

#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/core/scenes/LoadingScreen.h"
#include "game/core/scenes/SceneIndex.h"
#include "game/data/progress/DataManager.h"
#include "game/monetisation/GameMessages.h"
#include "game/services/bundles/AssetBundleManager.h"
#include "game/services/bundles/widgets/UIWaitingLoadBundle.h"
#include "game/services/saves/AutosavegameManager.h"
#include "game/services/saves/LoadgameManager.h"
#include "game/services/saves/SavegameManager.h"
#include "game/services/saves/snapshot/SavegameData.h"
#include "game/services/saves/windows/OpenOverAll.h"
#include "game/services/saves/windows/UIConfirmLessProgress.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/Log.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"

namespace {
using Logic::Global::DataManager;
constexpr int highestCloudDay = 9999;
constexpr auto waitCancelled = GameEventType::ON_CANCEL_WAITING_LOAD_SAVED_PROGRESS;

// The last day that is won, and at least the first.
int DayOf(const Model::LevelSavedData& levels) {
  // With lastOpenedLevel 5 the result is 5 if levelProgress[4] is at least 1, otherwise 4. The
  // size test comes first to guard the index, so a level past the end of the list counts as not
  // won. A 0 ends up as day 1.
  int day = std::max(levels.lastOpenedLevel, 1);
  bool isWon = day <= std::ssize(levels.levelProgress) && levels.levelProgress[day - 1] >= 1;
  return std::clamp(isWon ? day : day - 1, 1, highestCloudDay);
}

void AnnounceChoice(bool isCloud, int cloudDay, int cloudMoney) {
  EventManager::pGamesLoadgameActionsFinished();
  GameMessages::AutosaveChoice(isCloud, DataManager::instance->CorrectLastOpenedLevel(),
                               DataManager::instance->GetPlayerMoney(), cloudDay, cloudMoney);
  EventManager::TriggerEvent(GameEventType::ON_GAME_SAVE_PROGRESS_CHOISED);
}

// Hears a cancel also when the choice window has gone with its scene.
struct CancelWatch {
  CancelWatch() { EventManager::AddListener(waitCancelled, this, &CancelWatch::OnCancel); }
  ~CancelWatch() { EventManager::RemoveListener(waitCancelled, this, &CancelWatch::OnCancel); }
  void OnCancel(const Hashtable&) { isCancelled = true; }
  bool isCancelled = false;
};

bool AreCloudBundlesLoaded() { return AssetBundleManager::Instance().IsAllBundlesLoadedForSafetyLoadCloudProgress(); }

void ShowBundleWait() {
  WindowManager::CreateWindowImmediate(
      WindowHandler::WaitingLoadBundleWindow, [](UICanvas::Window::UIWaitingLoadBundle& window) {
        OpenOverAll(window);
        window.SetTargets(AssetBundleManager::Instance().GetBundlesLoadedForSafetyLoadCloudProgress());
      });
}
}  // namespace

void UILoadSavedGame::OnStart() {
  AAutoOpenWindow::OnStart();
  androidText->SetActive(true);
  iosText->SetActive(false);
}

void UILoadSavedGame::OnEnabled() {
  AAutoOpenWindow::OnEnabled();
  EventManager::AddListener(waitCancelled, this, &UILoadSavedGame::OnCancelWaitingLoadSavedProgress);
}

void UILoadSavedGame::OnDisabled() {
  AAutoOpenWindow::OnDisabled();
  EventManager::RemoveListener(waitCancelled, this, &UILoadSavedGame::OnCancelWaitingLoadSavedProgress);
}

void UILoadSavedGame::OnRemoteDataLoaded(Snapshot data, const std::string& pass) {
  if (!data) return CloseWithError("null");
  // remoteData and the success flag are set only after this block, so a failure here, such as too
  // few cells for FillCell, leaves neither button able to make a choice.
  try {
    int localLevel = DataManager::instance->CorrectLastOpenedLevel();
    remoteLevel = DayOf(data->levelData);
    // On equal days the local side is recommended: 12 against 12 gives false, 13 in the cloud
    // against 12 gives true.
    isRemoteRecommend = remoteLevel > localLevel;
    FillCell(LocalData, localLevel, !isRemoteRecommend);
    FillCell(SavedData, remoteLevel, isRemoteRecommend);
  } catch (const std::exception& error) {
    return CloseWithError(error.what());
  }
  remoteData = std::move(data);
  passData = pass;
  isDataLoadedSuccessful = true;
}

void UILoadSavedGame::FillCell(CellType type, int day, bool isRecommended) {
  const CellContent& cell = cells.at(type);
  // Moves the recommended cell to the last place among its siblings, index 1 with two cells.
  if (isRecommended) cell.selfObject->transform.SetSiblingIndex(static_cast<int>(cells.size()) - 1);
  cell.txtDay->text = std::to_string(day);
  cell.imgSelectButton->sprite = isRecommended ? sprRecommendButton : sprNotRecommendButton;
}

void UILoadSavedGame::OnButtonClickSetRemoteData() {
  if (isChoiseMade) return;
  if (!isDataLoadedSuccessful)
    return CloseWithError("data not loaded sucessful. RemoteLevel: " + std::to_string(remoteLevel) +
                          ". IsSuccess: False");
  Choose(isRemoteRecommend, &UILoadSavedGame::TakeRemoteData);
}

void UILoadSavedGame::OnButtonClickSetLocalData() {
  if (isChoiseMade) return;
  if (!isDataLoadedSuccessful) return CloseWithError("data not loaded sucessful");
  Choose(!isRemoteRecommend, &UILoadSavedGame::LeaveLocalData);
}

void UILoadSavedGame::Choose(bool isRecommended, void (UILoadSavedGame::*choice)()) {
  using UICanvas::Window::UIConfirmLessProgress;
  if (isRecommended) {
    isChoiseMade = true;
    return (this->*choice)();
  }
  // isChoiseMade stays false while the question is open, so declining it leaves both buttons
  // usable.
  WindowManager::CreateWindowImmediate(WindowHandler::RewriteGameData,
                                       [self = Ref(this), choice](UIConfirmLessProgress& question) {
                                         OpenOverAll(question);
                                         question.btnConfirm->clicked.Add(self, [self, choice, &question] {
                                           if (self->isChoiseMade) return;
                                           // Passing true here means confirmed, not recommended:
                                           // it takes the direct branch above and doesn't ask
                                           // again.
                                           self->Choose(true, choice);
                                           question.HideWindow(true);
                                         });
                                       });
}

// On a manager, for it outlasts a change of scene.
void UILoadSavedGame::TakeRemoteData() {
  applying = AutosavegameManager::Instance().StartRoutine(LoadRemoteData(this, remoteData, remoteLevel));
}

// Static, with the window, data and level passed in, for the window may be gone after a scene
// change or a wait; nothing here may count on its members.
Routine UILoadSavedGame::LoadRemoteData(Ref<UILoadSavedGame> window, Snapshot data, int level) {
  if (!IsActiveScene(SceneIndex::MainScene)) {
    LoadingScreen::instance->LoadScene("MainScene", false);
    co_await While([] { return LoadingScreen::instance->IsLoading(); });
  }
  if (!AreCloudBundlesLoaded()) {
    ShowBundleWait();
    CancelWatch watch;
    co_await Until([&watch] { return watch.isCancelled || AreCloudBundlesLoaded(); });
    // Leaves before the snapshot has been read in, so a cancel keeps the progress on the device.
    if (watch.isCancelled) co_return;
  }
  LoadgameManager::IsRemoteDataLoaded = false;
  // The cloud progress is read in before autosave is enabled, so that enabling it can't store the
  // progress being replaced.
  Model::SavegameManager::Instance().ReadAllData(*data);
  AutosavegameManager::EnableAutoSave();
  if (window) window->HideWindow(true);
  AnnounceChoice(true, level, data->mainData.playerMoney);
}

void UILoadSavedGame::LeaveLocalData() {
  LoadgameManager::IsRemoteDataLoaded = false;
  AutosavegameManager::EnableAutoSave();
  AutosavegameManager::Instance().SaveGame();
  AutosavegameManager::Instance().SmartSaveGame();
  HideWindow(true);
  // remoteData can't be null here, for the buttons get this far only once isDataLoadedSuccessful
  // is set, after the snapshot was stored.
  AnnounceChoice(false, remoteLevel, remoteData->mainData.playerMoney);
}

void UILoadSavedGame::OnCancelWaitingLoadSavedProgress(const Hashtable&) {
  // Opens both buttons again, and stops the routine so that a new choice doesn't run beside the
  // old one.
  isChoiseMade = false;
  applying.Stop();
}

void UILoadSavedGame::CloseWithError(const std::string& message) {
  Log::Error("[LoadSavedGame] Remote data error: " + message);
  WhenOpened([this] { HideWindow(true); });
}
