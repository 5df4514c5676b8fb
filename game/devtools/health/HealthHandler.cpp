/*
 * Drives the health read-outs: it finds the handlers once, initializes them, and on enabling
 * starts a loop that updates them at a fixed interval. It also makes the texts they use and places
 * these over points in the world.
 */
#include "game/devtools/health/HealthHandler.h"

#include "game/devtools/health/IDebugHandler.h"
#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Text.h"
#include "runtime/graphics/Camera.h"

namespace DebugMode {

Ref<Text> HealthHandler::MakeText(Color color) const {
  Ref<Text> text = Copy(textTemplate, healthDebugCanvas->transform);
  text->color = color;
  return text;
}

void HealthHandler::PutAt(Text& text, Vector3 placeInWorld) const {
  // Without a main camera the text stays where it was.
  if (Ref<Camera> camera = Camera::Main())
    text.transform.SetPosition(healthDebugCanvas->Get<Canvas>()->PixelToWorld(camera->WorldToScreen(placeInWorld)));
}

void HealthHandler::OnCreated() {
  handlers = GetAllBelow<IDebugHandler>(Inactive::Include);
  // Must come before EnableDebug and UpdateDebug, as handlers make their labels here.
  for (const auto& handler : handlers) handler->Initialize(this);
}

void HealthHandler::OnEnabled() {
  for (const auto& handler : handlers) handler->EnableDebug();
  StartRoutine(KeepUpdating());
}

void HealthHandler::OnDisabled() {
  for (const auto& handler : handlers) handler->DisableDebug();
}

Routine HealthHandler::KeepUpdating() {
  while (true) {
    // The wait comes first, so numbers appear about 0.1 s after enabling.
    co_await RealSeconds(HealthUpdateFreq);
    for (const auto& handler : handlers) handler->UpdateDebug();
  }
}

}  // namespace DebugMode
