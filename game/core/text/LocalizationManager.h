#pragma once
#include <unordered_map>

#include "runtime/object/Component.h"

// Gives the texts of the player's language by their keys:
//   title->text = LocalizationManager::GetTextByKey("Pause");
// The component only chooses the language at the start; until then it is English.
class LocalizationManager : public Component {
  FIELDS(LocalizationManager, Component)

 public:
  using Table = std::unordered_map<std::string, std::string>;
  static constexpr const char* defaultLanguage = "English";

  // A key without a text gives a note that names it.
  static std::string GetTextByKey(const std::string& key);
  // With real line breaks for "\n", and without the " value" of its markup.
  static std::string GetColoredTextByKey(const std::string& key);
  static const Table& Content();

  static const std::string& GetLanguage() { return language; }
  static const std::string& Language() { return language; }
  // Neither saves the choice nor tells anybody of it.
  static void SetLanguage(const std::string& name);
  static bool IsValidLanguage(const std::string& name);
  static const std::vector<std::string>& Languages();
  // Reads the texts anew, and tells all who show some.
  static void RefreshContent();
  static bool IsInitialized() { return isInitialized; }

  // Each letter of the language's texts once, in the order in which they first appear.
  static std::u32string GetUniqueCharacters();

  void OnCreated() override;

 private:
  static void BuildTable();

  static inline Table content;
  static inline std::string language = defaultLanguage;
  static inline bool isInitialized = false;
};
