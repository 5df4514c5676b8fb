/*
 * Checks whether the default font and its fallbacks can draw the letters the current language
 * uses, and rebuilds the fallbacks from installed fonts if they can't. Initialize and each
 * language change hand the letters to Cover, which clears the fallbacks, asks FontsThatCover for
 * replacements and loads them through AddFallback. If letters are still missing after that, it
 * logs an error and switches the game to English. Loaded fonts are kept by path, so going back to
 * an earlier language need not load them again.
 */
#include "game/ui/framework/text/FontKeeper.h"

#include <filesystem>

#include "game/core/events/EventManager.h"
#include "game/core/text/LocalizationManager.h"
#include "game/core/util/Logger.h"
#include "runtime/graphics/text/Font.h"
#include "runtime/graphics/text/InstalledFont.h"

namespace {
// The language must be spelled as LocalizationManager::GetLanguage returns it, or the font is not
// moved to the front.
struct PreferredFont {
  std::string name, language{};  // no language: any
};

const std::vector<PreferredFont> PreferredFontNames_Android = {{"Noto Naskh Arabic", "Arabic"},
                                                               {"Noto Sans Arabic", "Arabic"},
                                                               {"Noto Sans Devanagari", "Hindi"},
                                                               {"Noto Sans JP", "Japanese"},
                                                               {"Noto Sans CJK"},
                                                               {"Noto Sans CJK SC"},
                                                               {"Noto Sans Mono CJK SC"},
                                                               {"Noto Sans SC"},
                                                               {"Noto Sans CJK TC"},
                                                               {"Noto Sans Mono CJK TC"},
                                                               {"Noto Sans TC"},
                                                               {"Noto Sans CJK KR"},
                                                               {"Noto Sans Mono CJK KR"},
                                                               {"Noto Sans KR"},
                                                               {"Droid Sans Hangul"},
                                                               {"Noto Sans CJK JP"},
                                                               {"Noto Sans Mono CJK JP"},
                                                               {"Droid Sans Japanese"},
                                                               {"MotoyaLMaru"},
                                                               {"NanumGothic"}};

const std::vector<PreferredFont> PreferredFontNames_Ios = {{"Myriad Arabic", "Arabic"},
                                                           {"Kohinoor Devanagari Regular", "Hindi"},
                                                           {"Hiragino Sans W3", "Japanese"},
                                                           {"Hiragino Sans W6", "Japanese"},
                                                           {"Hiragino Sans W7"},
                                                           {"Hiragino Sans CNS W3", "Japanese"},
                                                           {"PingFang SC Regular"},
                                                           {"PingFang TC Regular"},
                                                           {"PingFang HK Regular"},
                                                           {"Hiragino Mincho Pro W3"},
                                                           {"Hiragino Mincho Pro W6"}};

#ifdef __APPLE__
// Every Apple platform takes the iOS list, and all others, not just Android, take the Android one.
const auto& preferredFonts = PreferredFontNames_Ios;
#else
const auto& preferredFonts = PreferredFontNames_Android;
#endif

// Each font takes what those before it have left. Who took most comes first.
std::vector<InstalledFont> FontsThatCover(std::u32string missing) {
  std::vector<std::string> liked = FontKeeper::SortLikeFontNames();
  std::vector<InstalledFont> fonts = InstalledFont::All();
  // A font that isn't in the liked list gets the list's end as its key and so sorts behind the
  // liked ones. The stable sort keeps such fonts in the order they were listed.
  std::ranges::stable_sort(fonts, {}, [&](const InstalledFont& font) { return std::ranges::find(liked, font.name); });

  std::multimap<size_t, InstalledFont, std::greater<>> byLettersTaken;
  for (const InstalledFont& font : fonts) {
    if (missing.empty()) break;
    // A font that takes nothing is left out. If the first takes 5 letters and the second 40 of the
    // rest, the second leads; on equal counts the earlier one does.
    if (size_t taken = font.TakeLetters(missing)) byLettersTaken.emplace(taken, font);
  }
  fonts.clear();
  for (const auto& [taken, font] : byLettersTaken) fonts.push_back(font);
  return fonts;
}
}  // namespace

void FontKeeper::Initialize() {
  if (!defaultFont) defaultFont = Font::Standard();
  EventManager::languageChange.Add(this, &FontKeeper::OnLanguageChanged);
  // The event tells only of later changes, so the language already set is covered here.
  OnLanguageChanged();
}

void FontKeeper::OnLanguageChanged() { Cover(LocalizationManager::GetUniqueCharacters()); }

void FontKeeper::Cover(std::u32string characters) {
  uniqueCharacters = std::move(characters);
  std::u32string missing;
  // Fallbacks that already suffice are left as they are.
  if (DoWeHaveAllCharacters(missing)) return;

  defaultFont->fallbacks.clear();
  DoWeHaveAllCharacters(missing);  // anew, with what those had covered
  for (const InstalledFont& font : FontsThatCover(missing)) AddFallback(font.name, font.path);
  if (DoWeHaveAllCharacters(missing)) return;

  LogE("Not all characters supported. Rollingback to default language English");
  LocalizationManager::SetLanguage("English");
}

void FontKeeper::AddFallback(const std::string& name, const std::string& path) {
  // A failed load leaves an empty entry, so the file is tried again the next time it is wanted.
  Ref<Font>& font = loaded[path];
  if (!font) font = Font::FromFile(path);
  if (!font) return LogE("can not create font asset for font " + name);
  defaultFont->fallbacks.push_back(font);
}

bool FontKeeper::DoWeHaveAllCharacters(std::u32string& missingChars) const {
  missingChars.clear();
  // PersistentCharacters are checked along with any language, so digits, Latin letters and common
  // signs are covered too.
  for (char32_t letter : uniqueCharacters + std::u32string(PersistentCharacters)) {
    bool isDrawn = letter >= U' ';  // line breaks are in no font
    if (isDrawn && !defaultFont->For(letter)->Has(letter)) missingChars += letter;
  }
  return missingChars.empty();
}

std::vector<std::string> FontKeeper::SortLikeFontNames() {
  std::vector<std::string> names;
  // Two passes keep the list's order within each group: for Japanese on iOS, Hiragino Sans W3, W6
  // and CNS W3 come first, then the other eight.
  for (bool ofThisLanguage : {true, false})
    for (const PreferredFont& font : preferredFonts)
      if ((font.language == LocalizationManager::GetLanguage()) == ofThisLanguage) names.push_back(font.name);
  return names;
}

void FontKeeper::LogE(const std::string& message) { Dev::Logger::LogError(LogTag + message); }
