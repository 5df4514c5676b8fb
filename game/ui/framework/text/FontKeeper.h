#pragma once
#include "game/core/util/Singleton.h"

class Font;

// Sees to it that every letter of the language can be drawn, with fonts of the device if need be. Where even those
// don't do, the game speaks English.
class FontKeeper : public Singleton<FontKeeper> {
 public:
  static constexpr const char* LogTag = "FontKeeper-";
  static constexpr std::u32string_view PersistentCharacters =
      U"0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ -=!@#$%^&*()_+[]{};:'\"\\|,./?`~<>";

  Ref<Font> defaultFont;
  FIELDS(FontKeeper, Singleton, defaultFont)

  static std::vector<std::string> SortLikeFontNames();  // those of the present language first
  bool DoWeHaveAllCharacters(std::u32string& missingChars) const;
  void Cover(std::u32string characters);  // all that a language uses
  static void LogE(const std::string& message);

 protected:
  void Initialize() override;

 private:
  void OnLanguageChanged();
  void AddFallback(const std::string& name, const std::string& path);

  std::u32string uniqueCharacters;
  std::map<std::string, Ref<Font>> loaded;  // by path; they stay, for letterings on the screen may still use them
};
