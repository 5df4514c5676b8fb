#pragma once
#include "runtime/object/SceneObject.h"
#include "runtime/platform/Device.h"
#include "runtime/time/Routine.h"

// Passes a picture of the screen and a few words about the game to the device's share sheet.
class My_NativeShare : public Component {
 public:
  std::string gamePage = "https://grindle.example";
  FIELDS(My_NativeShare, Component, gamePage)

  std::string message;  // the last promotional text

  void ShareScreenshotWithText();
  void ShareScreenshot(const std::string& text, const std::string& link);
  Routine TakeSSAndShare(std::string shareText);
  Routine ShareText(std::string shareText);
  std::string PromotionalText(SystemLanguage language) const;
};
