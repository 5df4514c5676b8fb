#include "game/monetisation/GameMessages.h"

#include "runtime/Log.h"
#include "runtime/object/Scene.h"

void GameMessages::SendMessage(const std::string& message, bool isWarning, bool isError) {
  if (message.empty() || (!isWarning && !isError)) return;
  Log::Error("!(E)(IN:" + Scenes::Active().Name() + ") " + message);
}
