/*
 * Shows how many artifacts the player has and opens their offers on a tap. The number is read from
 * the artifacts model at the start and again at each ON_ARTIFACT_RECEIVED. Dragging of the map is
 * suspended while the offers are open, and is freed by the window's callback or by the arrival of
 * artifacts.
 */
#include "game/core/events/EventManager.h"
#include "game/core/events/GameEventType.h"
#include "game/meta/progression/event/GameEventsManager.h"
#include "game/meta/progression/event/goods/UIArtifactPurchases.h"
#include "game/meta/progression/event/map/MapDragging.h"
#include "game/ui/framework/widgets/UIBase.h"
#include "runtime/canvas/graphics/Text.h"

class Hashtable;

namespace Logic::Global::GameEvents {
// The count of artifacts on the event's map and after a lost level. A tap leads to their offers.
class UIArtifacts : public UIBase {
 public:
  Ref<Text> txtArtifactsAmount;
  FIELDS(UIArtifacts, UIBase, txtArtifactsAmount)

  void UpdateArtifactsAmountText();
  void OnArtifactsPurchased(const Hashtable& args);
  void OnClickOnPanel();
  OPERATIONS(UIBase, OnClickOnPanel)

  void OnEnabled() override;
  // The listener tells only of later changes, so the first number has to be fetched here.
  void OnStart() override { UpdateArtifactsAmountText(); }
  void OnDisabled() override;
};

void UIArtifacts::OnEnabled() {
  // Added and removed along with the enabled state. Only artifacts received are listened for, so
  // using them does not refresh the text by itself.
  EventManager::AddListener(GameEventType::ON_ARTIFACT_RECEIVED, this, &UIArtifacts::OnArtifactsPurchased);
}

void UIArtifacts::OnDisabled() {
  EventManager::RemoveListener(GameEventType::ON_ARTIFACT_RECEIVED, this, &UIArtifacts::OnArtifactsPurchased);
}

void UIArtifacts::UpdateArtifactsAmountText() {
  txtArtifactsAmount->text = std::to_string(GameEventsManager::ArtifacsModel()->GetAmountArtifacts());
}

// The arguments are ignored: they carry the amount of the change, while the text needs the total,
// which is saved before the event is raised.
void UIArtifacts::OnArtifactsPurchased(const Hashtable&) {
  SuspendMapDragging(false);
  UpdateArtifactsAmountText();
}

void UIArtifacts::OnClickOnPanel() {
  if (IsWindowOpening()) return;  // no window would come, and none would free the map again
  // Suspended before the window is loaded, so that the callback that frees the map cannot come
  // first.
  SuspendMapDragging(true);
  LoadWindow("ArtifactPurchases", {}, false, [] { SuspendMapDragging(false); });
  // The panel is used in two places, and the active scene tells the analytics which of them was
  // tapped.
  UIArtifactPurchases::ShowWindowAnalytics(IsActiveScene(SceneIndex::ChristmasLevelScene) ? "EndGamePanel"
                                                                                          : "MapPanel");
}
}  // namespace Logic::Global::GameEvents
