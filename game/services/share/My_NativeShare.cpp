/*
 * Builds a text and hands it to the platform's share service, with or without a picture of the
 * screen. The work runs in routines, because the picture and the share call are spread over the
 * end of a frame.
 */
#include "game/services/share/My_NativeShare.h"

#include <filesystem>

#include "game/monetisation/GameMessages.h"
#include "runtime/graphics/Window.h"
#include "runtime/platform/share/ShareService.h"
#include "runtime/storage/Saved.h"

void My_NativeShare::ShareScreenshotWithText() {
  message = PromotionalText(Device::Language());
  StartRoutine(TakeSSAndShare(message));
}

void My_NativeShare::ShareScreenshot(const std::string& text, const std::string& link) {
  StartRoutine(TakeSSAndShare(text + "\n" + link + "\n#Grindle"));
}

std::string My_NativeShare::PromotionalText(SystemLanguage language) const {
  using enum SystemLanguage;
  // These three languages share the Russian text; others get the English one.
  if (language == Russian || language == Ukrainian || language == Belarusian)
    return "Grindle – отличная игра!\nЕе можно найти в Google Play \n" + gamePage + " \n#Grindle";
  return "Grindle - a great game.\nYou can find it in Google Play \n" + gamePage;
}

// The text is taken by value, since the routine goes on after its caller has returned.
Routine My_NativeShare::TakeSSAndShare(std::string shareText) {
  // The name is fixed, so each picture takes the place of the one before.
  std::filesystem::path file = std::filesystem::path(Saved::Folder()) / "Cache" / "shared img.png";
  std::filesystem::create_directories(file.parent_path());
  Window::Picture(file);
  co_await EndOfFrame();
  ShareService::Current().ShareFile(file, "Subject goes here", shareText);
}

Routine My_NativeShare::ShareText(std::string shareText) {
  co_await EndOfFrame();
  try {
    ShareService::Current().ShareText(shareText);
  } catch (const std::exception& error) {
    GameMessages::Warn(std::string("Share error ->") + error.what());
  }
}
