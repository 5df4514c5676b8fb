/*
 * Reads a language's XML file into one shared table of texts by key, from which the lookups
 * answer. A change of language rebuilds the table at once, and a lookup that finds it empty builds
 * it first, so texts can be asked for before the component exists. When a file cannot be read, the
 * English one fills the table instead. The saved choice is read and corrected only at the start.
 */
#include "game/core/text/LocalizationManager.h"

#include <pugixml.hpp>

#include "game/core/events/EventManager.h"
#include "game/core/text/TextKey.h"
#include "game/core/util/Logger.h"
#include "runtime/content/Content.h"
#include "runtime/content/XmlText.h"
#include "runtime/platform/Device.h"
#include "runtime/storage/Saved.h"

namespace {
struct LanguageEntry {
  std::string key, text;
};

std::vector<LanguageEntry> ReadLanguageFile(const std::string& language) {
  Ref<XmlText> file = Content::Load<XmlText>("Xml/Languages/" + language);
  if (!file) throw ContentError("there is no file of the language " + language);
  pugi::xml_document document;
  file->Parse(document);
  // The entries lie in the first element below the root. Without such an element the node is
  // empty, and so is the list that is returned.
  pugi::xml_node container =
      document.document_element().find_child([](pugi::xml_node node) { return node.type() == pugi::node_element; });
  std::vector<LanguageEntry> entries;
  for (pugi::xml_node entry : container.children("Textkey"))
    entries.push_back({entry.attribute("name").value(), XmlText::InnerMarkup(entry)});
  return entries;
}

// English words serve a player better than none.
std::vector<LanguageEntry> EntriesOfLanguage(const std::string& language) {
  std::vector<LanguageEntry> entries;
  // The list is assigned only once the whole file is read, so a failed read leaves it empty. If
  // English itself fails, that empty list is the result, and the recursion ends.
  bool isRead = Guarded("texts", [&] { entries = ReadLanguageFile(language); });
  if (isRead || language == LocalizationManager::defaultLanguage) return entries;
  return EntriesOfLanguage(LocalizationManager::defaultLanguage);
}

std::string DetectedLanguage() {
  SystemLanguage spoken = Device::Language();
  // Belarusian is not among the Languages, and would else become English.
  if (spoken == SystemLanguage::Belarusian) return "Russian";
  return LocalizationManager::IsValidLanguage(ToText(spoken)) ? ToText(spoken) : LocalizationManager::defaultLanguage;
}

void ReplaceInText(std::string& text, std::string_view from, std::string_view to) {
  // The search goes on behind what was put in, so a replacement is not itself replaced. An empty
  // "from" would be found without end.
  for (size_t at = text.find(from); at != std::string::npos; at = text.find(from, at + to.size()))
    text.replace(at, from.size(), to);
}
}  // namespace

void LocalizationManager::OnCreated() {
  Scenes::Keep(object);
  // Only the first start asks the device; its answer is saved, and later starts keep to it.
  if (!Saved::Has("First")) {
    Saved::SetText("Language", DetectedLanguage());
    Saved::SetInt("First", 1);
  }
  if (Saved::Has("Language") && !IsValidLanguage(Saved::GetText("Language")))
    Saved::SetText("Language", defaultLanguage);
  SetLanguage(Saved::GetText("Language", DetectedLanguage()));
  isInitialized = true;
}

const std::vector<std::string>& LocalizationManager::Languages() {
  static const std::vector<std::string> names = {"Arabic",   "English",   "French",     "German",  "Italian",
                                                 "Japanese", "Polish",    "Portuguese", "Russian", "Spanish",
                                                 "Turkish",  "Ukrainian", "Vietnamese", "Hindi"};
  return names;
}

bool LocalizationManager::IsValidLanguage(const std::string& name) {
  return std::find(Languages().begin(), Languages().end(), name) != Languages().end();
}

void LocalizationManager::SetLanguage(const std::string& name) {
  // A start in English ends here, as that is already the language; the first lookup then builds
  // the table.
  if (name == language) return;
  language = name;
  BuildTable();
}

void LocalizationManager::RefreshContent() {
  // The table must be new before the event, since listeners fetch their texts from it.
  BuildTable();
  EventManager::languageChange();
}

void LocalizationManager::BuildTable() {
  content.clear();
  for (const auto& [key, text] : EntriesOfLanguage(language)) {
    auto [entry, isNew] = content.try_emplace(key, text.empty() ? "No Text for " + key + " found" : text);
    if (isNew) continue;
    // A doubled key loses its first text too: the note takes its place, and is what the player
    // sees.
    entry->second = key + " has been found multiple times in the XML allowed only once!";
    Dev::Logger::LogError(entry->second);
  }
}

const LocalizationManager::Table& LocalizationManager::Content() {
  if (content.empty()) BuildTable();
  return content;
}

std::string LocalizationManager::GetTextByKey(const std::string& key) {
  const Table& table = Content();
  auto found = table.find(key);
  if (found != table.end()) return found->second;
  TextKeys().Check(key);
  return key + "[" + language + "] No Text defined";
}

std::string LocalizationManager::GetColoredTextByKey(const std::string& key) {
  std::string text = GetTextByKey(key);
  // "<color value=red>" becomes "<color=red>".
  ReplaceInText(text, " value", "");
  ReplaceInText(text, "\\n", "\n");
  return text;
}

std::u32string LocalizationManager::GetUniqueCharacters() {
  std::u32string letters;
  // Reads the file again, as the table keeps no order and holds notes in place of empty or doubled
  // texts.
  for (const LanguageEntry& entry : EntriesOfLanguage(language))
    for (char32_t letter : pugi::as_wide(entry.text))
      if (letters.find(letter) == std::u32string::npos) letters += letter;
  return letters;
}
