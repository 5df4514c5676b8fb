/*
 * Takes a click from pixels to the world and on to the text's own space, where the layout knows
 * the link; a click beside every link raises nothing.
 */
#include "game/core/components/LinkClickEventHandler.h"

#include "runtime/canvas/Canvas.h"
#include "runtime/canvas/graphics/Text.h"

void LinkClickEventHandler::OnCreated() { Get<Text>()->catchesTouches = true; }

void LinkClickEventHandler::OnClick(const Finger& finger) {
  Vector3 place = Canvas::Of(*this)->Root().PixelToWorld(finger.position);
  std::string link = Get<Text>()->Layout().LinkAt(transform.ToLocal(place));
  if (!link.empty()) LinkClicked(link);
}
