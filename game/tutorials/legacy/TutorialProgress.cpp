// The tutorials that are windows, and what a saved game keeps of all hints.
#include "game/data/tuning/GameConsts.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/tutorials/legacy/windows/TutorialBase.h"
#include "game/ui/framework/windows/WindowManager.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"

namespace {

// The keys of a bonus level's slots hold the slot's name; all others hold 1.
constexpr std::string_view bonusSlotPrefix = "BonusLevelTutorial_";

// The order is that of the arguments of SavegameLoaded and of the array that GetAllStates fills,
// so a key's place is its meaning in a saved game. Place 9, for example, ties the argument shield
// to ShieldButtonTouch. A key moved or put in between would hand one hint's saved state to
// another, and a new one also needs a larger States array and a new argument.
constexpr std::array<const char*, 19> keysOfStates = {"FirstStartGameplayLevel",
                                                      "BonusLevelTutorial_SkillsSlot",
                                                      "ShopProjectilePanelClicked",
                                                      "ShopBackPanelClicked",
                                                      "ShopDefenderPanelClicked",
                                                      "ShopClothesPanelClicked",
                                                      "MapMarkerClicked",
                                                      "MainMenuClicked",
                                                      "MultiplayerSpawnUnit",
                                                      "ShieldButtonTouch",
                                                      "BonusLevelTutorial_ProjectileControlSlot_1",
                                                      "BonusLevelTutorial_ProjectileControlSlot_2",
                                                      "MultiplayerMenu_SelectUnits",
                                                      "MultiplayerMenu_UseUnit",
                                                      "MultiplayerMenu_Start",
                                                      "MultiplayerMenu_Play",
                                                      "MultiplayerMenu_EmoteTab",
                                                      "SecretLevel_PlayButton",
                                                      "MainMenuEventClicked"};

// Marks one hint as done. BonusLevelTutorial_SkillsSlot gets the text SkillsSlot, while
// MapMarkerClicked gets the number 1.
void RestoreState(const std::string& key) {
  if (key.starts_with(bonusSlotPrefix))
    Saved::SetText(key, key.substr(bonusSlotPrefix.size()));
  else
    Saved::SetInt(key, 1);
}

// Wherever its template lies.
auto WindowOfTutorial(TutorialType type) {
  std::string name = "Tutorial/" + ToText(type);
  // Compares only the end of each path, so a template in any folder is found as long as it lies in
  // a folder named Tutorial, as in Tutorial/TutorialOwlKill.
  for (const auto& handler : WindowHandler::GetAllHandlersReflection())
    if (handler.ResourcesPath().ends_with(name)) return WindowHandler::FromResouresPath(handler.ResourcesPath());
  // With no handler listed, the bare name still gives one, and ShowTutorial then looks whether a
  // template is behind it.
  return WindowHandler::FromName(name);
}

}  // namespace

void TutorialManager::ShowTutorial(TutorialType type) {
  // A lesson that is done, or that has no template, is passed over without a window.
  if (IsTutorialComplete(type) || !Content::LoadTemplate(WindowOfTutorial(type).ResourcesPath())) return;
  WindowManager::ShowWindowImmediate(
      WindowOfTutorial(type), [this, type](UIWindowManager::Windows::AWindowBase& window) {
        // Kept so that HideTutorial can reach the window later; the next lesson to open takes its
        // place.
        tutorial = window.object;
        window.Get<Canvas>()->mode = CanvasMode::Over;
        window.Get<Canvas>()->order = GameConsts::fadeBackgroundTutorialOrderLayer;
        if (auto* opened = dynamic_cast<UIWindowManager::Windows::AAutoOpenWindow*>(&window))
          opened->SetAllowFadeWhenLoading(false);
        TutorialRequest(ToText(type));
      });
}

// Ends a lesson once: the first call saves the key, so a second one returns at the top. The key
// has to be saved before SetSaveContainer runs, because that collects only keys it finds saved.
void TutorialManager::HideTutorial(TutorialType type) {
  if (IsTutorialComplete(type)) return;
  Saved::SetInt(ToText(type), 1);
  TutorialClicked(ToText(type), true);
  SetSaveContainer();
  if (tutorial) tutorial->Get<TutorialBase>()->Hide();
}

bool TutorialManager::IsTutorialComplete(TutorialType type) const { return Saved::Has(ToText(type)); }

// Adds what is done and not yet listed, so repeated calls make no duplicates. Key and state are
// pushed together to keep both lists in step.
void TutorialManager::SetSaveContainer() {
  for (TutorialType type : ValuesOf<TutorialType>()) {
    const std::string& key = ToText(type);
    if (!Saved::Has(key) || std::ranges::count(saveContainer.key, key)) continue;
    saveContainer.key.push_back(key);
    saveContainer.state.push_back(1);
  }
}

// An empty container writes nothing, not even the owl counter. If the lists differ in length, the
// surplus is dropped: three keys with two states write two values.
void TutorialManager::SetSave() {
  if (saveContainer.key.empty()) return;
  for (size_t i = 0; i < std::min(saveContainer.key.size(), saveContainer.state.size()); i++)
    Saved::SetInt(saveContainer.key[i], saveContainer.state[i]);
  Saved::SetInt(ToText(SaveKey::OWL_FLY_COUNTER), saveContainer.owlFlyCounter);
}

auto TutorialManager::GetAllStates() const -> States {
  States states;
  // Only the key's presence counts, which lets slot keys with their text and keys with a number
  // both read as 1.
  std::ranges::transform(keysOfStates, states.begin(), [](const char* key) { return Saved::Has(key) ? 1 : 0; });
  return states;
}

void TutorialManager::SavegameLoaded(int aim, int skill, int cat, int proj, int def, int clo, int map, int menu,
                                     int multiplayer, int shield, int projSlot_1, int projSlot_2, int mp_selectunits,
                                     int mp_useunits, int mp_start, int mp_play, int mp_emotetab,
                                     const std::optional<TutorialSaveContainer>& container, int secret_playbtn,
                                     int mainEvent) {
  States states{
      aim,      skill,      cat,        proj,           def,         clo,      map,     menu,        multiplayer,
      shield,   projSlot_1, projSlot_2, mp_selectunits, mp_useunits, mp_start, mp_play, mp_emotetab, secret_playbtn,
      mainEvent};
  // Only a 1 is written. Any other number leaves the key as it is, so loading never takes back a
  // hint that is already done here.
  for (size_t i = 0; i < states.size(); i++)
    if (states[i] == 1) RestoreState(keysOfStates[i]);
  if (!container) return;
  // The order merges both sides. The loaded list replaces the one in memory and goes into the
  // saved values, then lessons done only here are added. With TutorialOwlKill loaded and
  // TutorialPuzzleComplete saved here, the container ends up with both.
  saveContainer = *container;
  SetSave();
  SetSaveContainer();
}
