/*
 * Looks up comics by level or type, opens their window over a stopped game and remembers in
 * storage which were watched. A show runs from ShowComics through LoadData to a copied UIComics,
 * which calls HideComics at its end; if the data or the window is missing, GoOnWithoutComics lets
 * the game go on instead. Marks can also follow from the player's progress, through
 * CheckCurrentSave.
 */
#include "game/meta/progression/comics/ComicsManager.h"

#include "game/core/scenes/PauseStack.h"
#include "game/core/sound/SoundsManager.h"
#include "game/data/progress/DataManager.h"
#include "game/meta/progression/comics/UIComics.h"
#include "game/monetisation/GameMessages.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Time.h"
#include "runtime/time/Tween.h"

void ComicsManager::Initialize() {
  for (Ref<ComicsData> comics : allComics) comics->Initialize();
}

void ComicsManager::OnStart() {
  CallAfter(0.5f, Clock::Real, this, [this] { CheckCurrentSave(); });
}

bool ComicsManager::TryShowComicsInLevel(int levelIndex) {
  // levelToShowComics counts from 1 and levelIndex from 0, so index 4 finds the comic set to 5.
  auto found = std::ranges::find_if(
      allComics, [&](Ref<ComicsData> comics) { return comics->levelToShowComics == levelIndex + 1; });
  if (found == allComics.end() || IsComicsAlreadyPlayed((*found)->comicsType)) return false;
  ShowComics((*found)->comicsType, false);
  return true;
}

void ComicsManager::ShowComics(ComicsStoryType type, bool forceShow) {
  if (IsComicsAlreadyPlayed(type) && !forceShow) return;
  isPlaying = true;
  Time::scale = 0;
  SoundsManager::Instance().MusicVolumeFade(0, 2);
  LoadData(type);
}

void ComicsManager::LoadData(ComicsStoryType type) {
  auto found = std::ranges::find_if(allComics, [&](Ref<ComicsData> comics) { return comics->comicsType == type; });
  if (found == allComics.end()) {
    GameMessages::Warn("Cannot find " + std::string(ToText(type)) + " data at ");
    return GoOnWithoutComics();
  }
  Ref<SceneObject> plan = Content::LoadTemplate("Prefabs/UI/Panels/ComicsCanvas");
  // Checked on the template, so that no useless copy is left in the scene when it has no UIComics.
  if (!plan || !plan->Get<UIComics>()) return GoOnWithoutComics();
  Copy(plan)->Get<UIComics>()->SetComics(*found);
}

void ComicsManager::GoOnWithoutComics() {
  isPlaying = false;
  PauseStack::ForceRestoreAndUnpause();
  UIComics::BringBackGameMusic();
}

void ComicsManager::HideComics(ComicsStoryType type) {
  ComicsWatched(type);
  isPlaying = false;
}

// What is saved

bool ComicsManager::IsComicsAlreadyPlayed(ComicsStoryType type) const { return Saved::GetInt(ToText(type)) == 1; }

// The text of the enum value is the storage key, so renaming a value loses its mark.
void ComicsManager::SetComicsState(ComicsStoryType type, int state) { Saved::SetInt(ToText(type), state); }

void ComicsManager::CheckCurrentSave() {
  const Logic::Global::DataManager& progress = *Logic::Global::DataManager::instance;
  for (Ref<ComicsData> comics : allComics) {
    // The opening comic counts as watched once a level after the first is open. Others need a
    // result in their marking level, which counts from 1: a 3 asks for the statistics of index 2.
    bool isPastOpening = comics->comicsType == ComicsStoryType::PreIntro && progress.LastOpenedLevel > 0;
    if (isPastOpening || progress.GetLevelStatistics(comics->levelToMarkComics - 1) > 0)
      ComicsWatched(comics->comicsType);
  }
}

ComicsSaveContainer ComicsManager::GetSaveContainer() const {
  ComicsSaveContainer container;
  for (Ref<ComicsData> comics : allComics)
    container.States.push_back({static_cast<int>(comics->comicsType), IsComicsAlreadyPlayed(comics->comicsType)});
  return container;
}

void ComicsManager::OverrideData(const std::optional<ComicsSaveContainer>& container) {
  std::vector<OneComicsSave> states = container.value_or(ComicsSaveContainer{}).States;
  for (Ref<ComicsData> comics : allComics) {
    // A comic without an entry goes back to 0, and without a container all of them do.
    auto saved = std::ranges::find(states, static_cast<int>(comics->comicsType), &OneComicsSave::Key);
    SetComicsState(comics->comicsType, saved == states.end() ? 0 : saved->Show);
  }
  // Comes last, as the loop may have cleared marks that progress justifies. The progress itself
  // must be restored before this call.
  CheckCurrentSave();
}
