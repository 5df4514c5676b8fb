/*
 * Checks which language the game starts in, whether the shipped texts are complete and distinct,
 * and what comes of faulty or missing files. The manager is used through static methods, so its
 * language and texts outlast a test, and TearDown has to put them back. Saved values go to a
 * temporary folder, where tests can also set up a content folder with an English file of their
 * own.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

#include "game/core/text/LocalizationManager.h"
#include "runtime/Log.h"
#include "runtime/content/Content.h"
#include "runtime/storage/Saved.h"
#include "runtime/time/Loop.h"
#include "tests/ExpectError.h"
#include "tests/storage/TemporaryFolder.h"

namespace {
class Languages : public testing::Test {
 protected:
  void SetUp() override { Saved::Open(folder.path); }
  void TearDown() override {
    // The folder comes first, since RefreshContent is to read the usual files again and not those
    // of a test.
    if (Content::Folder() != content) Content::SetFolder(content);
    setenv("LANG", "C", 1);
    LocalizationManager::SetLanguage("English");
    LocalizationManager::RefreshContent();
  }
  // Plays one launch: sets the locale, lets a new manager come up and destroys it again, with a
  // frame to finish that. What is saved stays, so a second call acts as the next launch on the
  // same device.
  static std::string LanguageAtLaunchOn(const char* locale) {
    setenv("LANG", locale, 1);
    Destroy(Ref(SceneObject::Create("texts").Add<LocalizationManager>().object));
    Loop::Frame(1 / 60.0f);
    return LocalizationManager::GetLanguage();
  }
  // Writes an English file with just these entries and makes its folder the content folder. No
  // other language has a file there. Without the refresh the texts read before would stay in use.
  void UseEnglishOf(const std::string& entries) {
    std::filesystem::path own = std::filesystem::path(folder.path) / "content";
    std::filesystem::create_directories(own / "Xml/Languages");
    std::ofstream(own / "Xml/Languages/English.xml") << "<?xml version=\"1.0\"?>\n<a>\n <b>" << entries << "</b></a>";
    Content::SetFolder(own);
    LocalizationManager::RefreshContent();
  }

  TemporaryFolder folder;
  std::filesystem::path content = Content::Folder();
};

TEST_F(Languages, BeginWithThatOfTheDeviceAndThenStay) {
  for (auto [locale, language] : {std::pair{"de_AT.UTF-8", "German"}, {"be_BY", "Russian"}, {"zh_CN", "English"}}) {
    // Makes the next call a first launch. The one on "ja_JP" after it finds the saved language and
    // has to keep to it.
    Saved::RemoveAll();
    EXPECT_EQ(LanguageAtLaunchOn(locale), language);
    EXPECT_EQ(LanguageAtLaunchOn("ja_JP"), language);
  }
  // A saved name that is no known language gives English, and the saved value is replaced too.
  Saved::SetText("Language", "../Klingon");
  EXPECT_EQ(LanguageAtLaunchOn("ja_JP"), "English");
  EXPECT_EQ(Saved::GetText("Language"), "English");
}

TEST_F(Languages, AllHoldTheSameKeys) {
  // The first pass gathers the keys of all languages, so the second also finds a key that is
  // lacking in English alone.
  std::set<std::string> keys;
  for (const std::string& language : LocalizationManager::Languages()) {
    LocalizationManager::SetLanguage(language);
    for (const auto& [key, text] : LocalizationManager::Content()) keys.insert(key);
  }
  int errors = Log::errorCount;
  for (const std::string& language : LocalizationManager::Languages()) {
    LocalizationManager::SetLanguage(language);
    for (const std::string& key : keys)
      EXPECT_EQ(LocalizationManager::GetTextByKey(key).find("No Text"), std::string::npos)
          << language << " lacks " << key;
  }
  EXPECT_EQ(Log::errorCount, errors) << "a file is missing or holds a key twice";
}

// Who reads "Keep" in an offer has to know which of the towers it is.
TEST_F(Languages, NameNoTwoGoodsOfAShelfAlike) {
  for (const std::string& language : LocalizationManager::Languages()) {
    LocalizationManager::SetLanguage(language);
    for (std::string shelf : {"Tower_", "TowerWeapon_", "TowerSpecial_", "Weapon_", "Projectile_", "Shield_", "Skill_",
                              "Defence_", "Pet_", "Light_", "Tank_"}) {
      std::map<std::string, std::string> keys;
      for (const auto& [key, text] : LocalizationManager::Content()) {
        // The shelf has to stand at the start of the key, so "TowerWeapon_" keys don't count among
        // those of "Weapon_". Longer texts are left out, as only names have to differ.
        if (!key.starts_with(shelf) || key.ends_with("_Text") || key.ends_with("_Description")) continue;
        // The map goes by text, so a second key with the same text isn't added, and the entry that
        // is there names the first key.
        auto [other, isNew] = keys.emplace(text, key);
        EXPECT_TRUE(isNew) << language << " calls " << key << " and " << other->second << " " << text;
      }
    }
  }
}

TEST_F(Languages, SayWhatIsWrongWithAText) {
  ExpectError("multiple times");
  ExpectError("no text key 'Skipped'");
  int errors = Log::errorCount;
  UseEnglishOf(R"(<Textkey name="Gold">Gold value\nx2</Textkey> <Other name="Skipped">no</Other>
      <Textkey name="Empty"/> <Textkey name="Twice">é</Textkey> <Textkey name="Twice">Gé</Textkey>)");
  // Reading the file logs one error, for the key held twice. The one about 'Skipped' is due only
  // when that key is asked for below.
  EXPECT_EQ(Log::errorCount, errors + 1);
  EXPECT_EQ(LocalizationManager::GetColoredTextByKey("Gold"), "Gold\nx2");
  EXPECT_EQ(LocalizationManager::GetTextByKey("Skipped"), "Skipped[English] No Text defined");
  EXPECT_EQ(LocalizationManager::GetTextByKey("Empty"), "No Text for Empty found");
  EXPECT_EQ(LocalizationManager::GetTextByKey("Twice"),
            "Twice has been found multiple times in the XML allowed only once!");
  // Each character stands once, in the order of its first appearance: the l of "value" is dropped,
  // and the backslash and n count as two characters.
  EXPECT_EQ(LocalizationManager::GetUniqueCharacters(), U"Gold vaue\\nx2é");
}

TEST_F(Languages, FallBackToEnglishWithoutTheirFile) {
  ExpectError("Polish");
  UseEnglishOf(R"(<Textkey name="Play">Play</Textkey>)");
  int errors = Log::errorCount;
  LocalizationManager::SetLanguage("Polish");
  EXPECT_EQ(LocalizationManager::GetTextByKey("Play"), "Play");
  EXPECT_EQ(Log::errorCount, errors + 1);
}
}  // namespace
