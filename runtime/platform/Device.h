#pragma once
#include "runtime/object/Enum.h"

ENUM(SystemLanguage, Unknown, Arabic, Belarusian, English, French, German, Hindi, Italian, Japanese, Polish, Portuguese,
     Russian, Spanish, Turkish, Ukrainian, Vietnamese)

// What the game asks of the device that it runs on.
class Device {
 public:
  // The one that its owner likes best.
  static SystemLanguage Language();
  // Otherwise the screen goes dark as the system is set.
  static void KeepScreenAwake(bool awake);
  static void CopyToClipboard(const std::string& text);
  static int MemoryInMegabytes();
  static std::string ApplicationVersion() { return "1.0.0"; }
  static bool HasNetwork();  // any but its own loop
  // In the browser or the mail program.
  static void OpenAddress(const std::string& address);
  static bool IsAppInstalled(const std::string& packageName);
};
