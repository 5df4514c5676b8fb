/*
 * Lifts named scene objects above the dimming while a lesson is open, blocks puzzle input, and
 * undoes both when it ends. Each lift first stores an action that restores the old layer and
 * order, and BackSortingLayer runs these actions. A derived window ends its lesson through
 * Complete, which goes to TutorialManager::HideTutorial and from there back to Hide. OnDestroyed
 * repeats the cleanup for a window that goes without Hide.
 */
#include "game/tutorials/legacy/windows/TutorialBase.h"

#include "game/core/components/SetSortingLayerInMeshRenderer.h"
#include "game/core/scenes/InputManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/monetisation/adverts/Start_Ads.h"
#include "game/tutorials/legacy/TutorialManager.h"
#include "game/ui/framework/canvases/CanvasSortingLayer.h"
#include "runtime/canvas/graphics/Image.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"
#include "runtime/graphics/renderers/SpriteRenderer.h"

void TutorialBase::OnButtonClickHideWindow() { ClickSoundPlay(); }

void TutorialBase::Hide() {
  WhenOpened([this] {
    InputManager::Instance().isPuzzleBlockInput = false;
    BackSortingLayer();
    HideWindow(true);
  });
}

void TutorialBase::SetHighlightObject() {
  for (const std::string& name : nameObjectForHighlight) FindAndChangeSortingLayer(name);
}

void TutorialBase::SetDescriptionText() {
  if (description) description->text = LocalizationManager::GetTextByKey(descriptionLocalizationKey);
}

void TutorialBase::FindAndChangeSortingLayer(const std::string& name) {
  if (Ref<SceneObject> found = SceneObject::FindInScenes(name)) SetSortingLayer(*found);
}

void TutorialBase::SetSortingLayer(SceneObject& top) {
  // Sprites keep their order among themselves, since each is raised by the same amount: with 999,
  // orders 3 and 5 become 1002 and 1004.
  for (const auto& sprite : top.GetAllBelow<SpriteRenderer>()) {
    putBack.push_back([sprite, layer = sprite->sortingLayer, order = sprite->order] {
      // The sprite may be gone by the time the action runs.
      if (!sprite) return;
      sprite->sortingLayer = layer;
      sprite->order = order;
    });
    sprite->sortingLayer = sortingLayerName;
    sprite->order += icrementSortingOrderValue;
  }
  auto lift = [this](auto sorter, std::string layer, int liftedOrder) {
    putBack.push_back([sorter, layer, order = sorter->sortingOrder] {
      if (sorter) sorter->SetSortingLayer(layer, order);
    });
    sorter->SetSortingLayer(sortingLayerName, liftedOrder);
  };
  // Meshes all get one fixed order, 1998 with the default step, whereas a canvas below adds the
  // step to its own.
  for (const auto& mesh : top.GetAllBelow<SetSortingLayerInMeshRenderer>())
    lift(mesh, mesh->sortingName, 2 * icrementSortingOrderValue);
  for (const auto& canvas : top.GetAllBelow<CanvasSortingLayer>())
    lift(canvas, canvas->sortingLayerName, canvas->sortingOrder + icrementSortingOrderValue);
}

void TutorialBase::BackSortingLayer() {
  // The list is empty afterwards, so Hide followed by OnDestroyed restores nothing twice.
  for (; !putBack.empty(); putBack.pop_back()) putBack.back()();
}

void TutorialBase::OnCreated() {
  showDuration = 0;
  AAutoOpenWindow::OnCreated();
  background = Get<Image>();
  InputManager::Instance().isPuzzleBlockInput = true;
  SetHighlightObject();
  SetDescriptionText();
}

void TutorialBase::OnDestroyed() {
  // Asks for the instance directly, as the input manager may already be gone when a scene is torn
  // down.
  if (InputManager::instance) InputManager::instance->isPuzzleBlockInput = false;
  BackSortingLayer();
  AAutoOpenWindow::OnDestroyed();
}

void TutorialBase::InternalBack() { OnButtonClickHideWindow(); }

void TutorialBase::Complete(float hideDuration) {
  // Set first, because HideTutorial can start the hiding that uses it.
  animationHideDuration = hideDuration;
  TutorialManager::Instance().HideTutorial(tutorial);
}

Ref<SceneObject> TutorialBase::DrawAttention(Ref<SceneObject> marker, Vector2 viewportPoint, float size) {
  if (!marker || !Camera::Main()) return nullptr;  // the scene may be on its way out
  Ref<SceneObject> shown = Copy(marker, Vector2(Camera::Main()->ViewportToWorld(viewportPoint)), {});
  shown->transform.SetLocalScale({size, size, 1});
  return shown;
}

void TutorialBase::HideSmallBanner() {
  if (Start_Ads::instance) Start_Ads::instance->Hide_Small_Baner(false);
}
