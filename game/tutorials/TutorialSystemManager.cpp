/*
 * Starts tutorials directly or from a waiting list, runs the steps of their scenario as a routine
 * and cleans up behind them. Window events and new requests lead to CheckScheduledTutorials, which
 * picks one for the present scene and hands it to StartTutorial. RunTutorial then ends in
 * completion or in a forced stop, and both go through StopCurrentTutorial. The steps change
 * touches, currency panels and highlights through this class, which records enough to undo it.
 * Completion is kept in the saved values, apart from the running state.
 */
#include "game/tutorials/TutorialSystemManager.h"

#include "game/core/scenes/LoadingScreen.h"
#include "game/core/util/Logger.h"
#include "game/core/util/helper/Helper.h"
#include "game/meta/progression/comics/ComicsManager.h"
#include "game/monetisation/analytics/DodIrAreZezuzuvirIrarar.h"
#include "game/tutorials/effects/TutorialDarkPanel.h"
#include "game/tutorials/effects/TutorialFinger.h"
#include "game/tutorials/effects/TutorialHint.h"
#include "game/tutorials/scenarios/TutorialScenarioBase.h"
#include "game/tutorials/steps/CommonBase.h"
#include "game/tutorials/targets/TutorialTarget.h"
#include "game/ui/framework/currency/CurrencyPanels.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Touchables.h"
#include "runtime/storage/Saved.h"

namespace GameTutorial {
namespace {
using Data::TutorialData;
using Hooks = Logic::Additional::Modules::DodIrAreZezuzuvirIrarar;

// The presence of the key counts, not its value.
bool IsCompleted(const TutorialData& tutorial) { return Saved::Has(tutorial.SaveName()); }
void SaveTutorialCompletion(const TutorialData& tutorial) { Saved::SetInt(tutorial.SaveName(), 1); }

bool IsQuietMoment() {
  return !LoadingScreen::instance->IsLoading() && !WindowManager::IsQueueExecuting() &&
         !WindowManager::Utility::IsAnyWindowOpened() && !WindowManager::Utility::IsAnyWindowInMotion() &&
         !(ComicsManager::instance && ComicsManager::instance->IsPlaying());
}
}  // namespace

void TutorialSystemManager::Initialize() {
  Ref self(this);
  // Waiting a frame lets the other listeners of the event finish before the windows are examined.
  WindowManager::WindowsQuqueAutoExequtingValidation.Add(self, [this](auto&) { StartRoutine(CheckInNextFrame()); });
  WindowManager::AnyClosed.Add(self, [this](IWindow&) { StartRoutine(CheckInNextFrame()); });
  WindowManager::QueueExecutingCompleted.Add(this, &TutorialSystemManager::CheckScheduledTutorials);
  LoadingScreen::SceneLoadingRequested.Add(self, [this](const std::string&) {
    // A tutorial without this setting goes on into the next scene.
    if (activeTutorial && activeTutorial->settings.endAtSceneChange) ForceStopTutorial();
  });
  // From here on UpdateEventSystem and ResetEventSystem do nothing until another tutorial is
  // accepted.
  Scenes::loaded.Add(self, [this](const std::string&) { isInFirstScene = false; });
}

// The game may end in the middle of one. What it holds back would stay so for whoever comes after.
void TutorialSystemManager::OnDestroyed() {
  // Completion is not saved here, so the interrupted tutorial can come again.
  if (activeTutorial) GiveControlsBack();
}

bool TutorialSystemManager::IsEnemyShootingDisabled() {
  return instance && instance->activeTutorial && instance->activeTutorial->settings.disableEnemyShooting;
}

bool TutorialSystemManager::IsTutorialCompleted(TutorialName name) const {
  Ref<TutorialData> tutorial = FindTutorial(name);
  // An unknown name counts as not completed, so a tutorial that requires it cannot start.
  return tutorial && IsCompleted(*tutorial);
}

Ref<TutorialData> TutorialSystemManager::FindTutorial(TutorialName name) const {
  for (const Ref<TutorialData>& tutorial : possibleTutorials)
    if (tutorial->tutorialName == name) return tutorial;
  return nullptr;
}

Ref<TutorialData> TutorialSystemManager::FindOrReport(TutorialName name) const {
  Ref<TutorialData> tutorial = FindTutorial(name);
  if (!tutorial) Dev::Logger::LogError("There is no tutorial of type " + ToText(name));
  return tutorial;
}

bool TutorialSystemManager::ScheduleTutorial(TutorialName name) {
  Ref<TutorialData> tutorial = FindOrReport(name);
  // False means unknown, completed, running or already waiting. True means it was queued, and the
  // check below may already have started it.
  if (!tutorial || IsCompleted(*tutorial) || tutorial == activeTutorial ||
      std::ranges::count(scheduledTutorials, tutorial))
    return false;
  scheduledTutorials.push_back(tutorial);
  CheckScheduledTutorials();
  return true;
}

Routine TutorialSystemManager::CheckInNextFrame() {
  co_await NextFrame();
  CheckScheduledTutorials();
}

void TutorialSystemManager::CheckScheduledTutorials() {
  if (scheduledTutorials.empty() || !IsQuietMoment()) return;
  Ref<TutorialData> choice;
  for (const Ref<TutorialData>& tutorial : scheduledTutorials)
    if (std::ranges::count(tutorial->scenesToStartTutorial, Helper::GetActiveScene()) &&
        (!choice || tutorial->tutorialPriority > choice->tutorialPriority))
      choice = tutorial;
  if (choice) StartTutorial(choice->tutorialName);
}

// Goes past the queue: neither the scene nor the quiet moment is tested here.
bool TutorialSystemManager::StartTutorial(TutorialName name, bool /*forceShow*/) {
  if (activeTutorial) {
    if (!activeTutorial->settings.canBeOvertaken) return false;
    ForceStopTutorial();
  }
  Ref<TutorialData> tutorial = FindOrReport(name);
  if (!tutorial || !MayStart(*tutorial)) return false;
  // The routine reads activeTutorial, so it has to be set before the start.
  Accept(tutorial);
  run = StartRoutine(RunTutorial());
  return true;
}

bool TutorialSystemManager::MayStart(const TutorialData& tutorial) const {
  if (IsCompleted(tutorial)) return false;
  if (!tutorial.scenario) {
    Dev::Logger::LogError("There is no tutorial scenario for " + ToText(tutorial.tutorialName));
    return false;
  }
  // An empty list of requirements passes.
  return std::ranges::all_of(tutorial.requiredTutorials,
                             [this](TutorialName name) { return IsTutorialCompleted(name); });
}

void TutorialSystemManager::Accept(Ref<TutorialData> tutorial) {
  activeTutorial = tutorial;
  isInFirstScene = true;
  // Leaves the queue only once accepted; a refused tutorial stays there for a later check.
  std::erase(scheduledTutorials, tutorial);
  Hooks::NewSystemTutorialStart(ActiveName());
  // These are saved at once and remain completed even if this tutorial is stopped midway.
  for (TutorialName name : tutorial->completeTutorialsAtLaunch) CompleteTutorial(name);
}

Routine TutorialSystemManager::RunTutorial() {
  co_await NextFrame();
  // The block is entered under the manager's own id, and GiveControlsBack lifts it with those of
  // the steps.
  if (activeTutorial->settings.hideCurrencyPanels) UpdateCurrencyState(false, object.Id());
  if (activeTutorial->settings.lockPhysBackButton) WindowManager::HandleBackButton = false;
  try {
    Tree::TutorialTree tree = activeTutorial->scenario->GetTutorialTree();
    // A tree without steps still counts as completed, one frame later.
    if (std::optional<Routine> steps = tree.Get()) co_await std::move(*steps);
    co_await NextFrame();
    CompleteCurrentTutorial();
  } catch (const Tree::TargetsGone&) {
    ForceStopTutorial();
  } catch (const std::exception& exception) {
    Dev::Logger::LogException(exception, object);
    ForceStopTutorial();
  }
}

// Only writes the saved mark: no event is raised and a running tutorial is not ended.
void TutorialSystemManager::CompleteTutorial(TutorialName name) {
  if (Ref<TutorialData> tutorial = FindTutorial(name); tutorial && !IsCompleted(*tutorial))
    SaveTutorialCompletion(*tutorial);
}

void TutorialSystemManager::CompleteCurrentTutorial() {
  if (!activeTutorial) return;
  // Saving and reporting need activeTutorial, which StopCurrentTutorial clears.
  SaveTutorialCompletion(*activeTutorial);
  Hooks::NewSystemTutorialEnd(ActiveName());
  StopCurrentTutorial();
  // Others may have been waiting for this one to end or to meet their requirement.
  CheckScheduledTutorials();
}

void TutorialSystemManager::ForceStopTutorial() {
  // Reported before the stop, while the name is still known. The queue is not examined here; those
  // waiting get their turn at the next window event or request.
  Hooks::NewSystemTutorialCancel(ActiveName());
  StopCurrentTutorial();
}

void TutorialSystemManager::StopCurrentTutorial() {
  if (!activeTutorial) return;
  run.Stop();
  darkPanel->DestroyDarkPanel();
  tutorialFinger->DestroyFinger();
  tutorialHint->DestroyHint();
  tutorialFingerForAim->DestroyFinger();
  // Cleared before the scenario is told, so whatever it calls here already finds no tutorial
  // active.
  std::exchange(activeTutorial, nullptr)->scenario->OnTutorialEnded();
  GiveControlsBack();
  // Raised last, when the controls are back and another tutorial can start.
  tutorialCompleted();
}

// A tutorial that is stopped never reaches the steps that would do this.
void TutorialSystemManager::GiveControlsBack() {
  for (const Target& target : tutorialTargets)
    if (target) target->DropHighlight();
  // The oldest entry is the state before the tutorial touched anything. If touches were on and two
  // steps switched them off, the list holds true, false, and the first entry turns them on again.
  if (isInFirstScene && !lastEventSystemState.empty()) Touchables::enabled = lastEventSystemState.front();
  lastEventSystemState.clear();
  for (int instanceId : std::exchange(currencyBlocks, {})) CurrencyPanels::UnblockSelection(instanceId);
  WindowManager::HandleBackButton = true;
}

void TutorialSystemManager::SendAnalytic(const std::string& state) const {
  Hooks::NewSystemTutorialStep(ActiveName(), state);
}

void TutorialSystemManager::UpdateCurrencyState(bool state, int instanceId) {
  if (state) {
    currencyBlocks.erase(instanceId);
    CurrencyPanels::UnblockSelection(instanceId);
  } else {
    // Remembered so that a stop between block and unblock can still release it; an id blocked
    // twice is held once.
    currencyBlocks.insert(instanceId);
    CurrencyPanels::BlockSelection(instanceId);
  }
}

void TutorialSystemManager::UpdateEventSystem(bool state) {
  // Works as a stack with ResetEventSystem: with touches on, switching off stores true, and the
  // reset takes that true back.
  if (isInFirstScene) lastEventSystemState.push_back(std::exchange(Touchables::enabled, state));
}

void TutorialSystemManager::ResetEventSystem() {
  if (!isInFirstScene) return;
  // With nothing stored, touches are switched on.
  Touchables::enabled = lastEventSystemState.empty() || lastEventSystemState.back();
  if (!lastEventSystemState.empty()) lastEventSystemState.pop_back();
}

void TutorialSystemManager::RegisterTutorialTarget(Target target) {
  if (!std::ranges::count(tutorialTargets, target)) tutorialTargets.push_back(target);
}

std::vector<TutorialSystemManager::Target> TutorialSystemManager::FindAllTargets(const std::string& tag) const {
  // Searches a copy, so the registered list keeps its entries and its order. FindTarget therefore
  // returns the earliest registered match.
  std::vector<Target> found = tutorialTargets;
  std::erase_if(found, [&](const Target& target) { return !target || !target->HasTag(tag); });
  return found;
}

TutorialSystemManager::Target TutorialSystemManager::FindTarget(const std::string& tag) const {
  std::vector<Target> all = FindAllTargets(tag);
  return all.empty() ? nullptr : all.front();
}

TutorialSystemManager::Target TutorialSystemManager::FindScrollItemTarget(const std::string& tag, int index) const {
  // Items of a list can share a tag; the index tells them apart.
  for (const Target& target : FindAllTargets(tag))
    if (target->CheckIndex(index)) return target;
  return nullptr;
}

std::vector<Data::TutorialCloudSaveItem> TutorialSystemManager::CollectData() const {
  std::vector<Data::TutorialCloudSaveItem> items;
  // Each possible tutorial gets an entry, completed or not.
  for (const Ref<TutorialData>& tutorial : possibleTutorials)
    items.emplace_back(tutorial->tutorialName, IsCompleted(*tutorial));
  return items;
}

void TutorialSystemManager::OverwriteData(const std::vector<Data::TutorialCloudSaveItem>& items) {
  ForceStopTutorial();
  // Entries that are not completed change nothing, and names unknown here are skipped by
  // CompleteTutorial.
  for (const Data::TutorialCloudSaveItem& item : items)
    if (item.TutorialState()) CompleteTutorial(item.Name());
}

}  // namespace GameTutorial
