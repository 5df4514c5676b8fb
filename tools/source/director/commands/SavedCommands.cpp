/*
 * Writes, reads, copies and checks what the game keeps between launches. Saving values and loading
 * a save come before the start, so that the game finds them when it begins, while the check starts
 * the game first. Folders are copied only while the store is closed, and it is opened again at its
 * own folder afterwards. The full disk is an object that acts for as long as it exists.
 */
#include <filesystem>
#include <optional>

#include "runtime/storage/Saved.h"
#include "tests/storage/FullDisk.h"
#include "tools/source/director/Commands.h"
#include "tools/source/director/Director.h"
#include "tools/source/director/Launches.h"

namespace SavedCommands {

// The store does not tell a value's type, so it is found by asking with different defaults: a
// default that comes back means another type.
std::string SavedAsText(const std::string& key) {
  if (!Saved::Has(key)) return "nothing";
  std::string text = Saved::GetText(key);
  // An empty result may be a saved empty text. If "other" is not returned in its place, it is one.
  if (!text.empty() || Saved::GetText(key, "other").empty()) return InQuotes(text);
  // A saved whole number gives the same answer with the defaults 0 and 1; otherwise it is read as
  // a float.
  if (Saved::GetInt(key, 0) == Saved::GetInt(key, 1)) return std::to_string(Saved::GetInt(key));
  return std::to_string(Saved::GetFloat(key));
}

void CheckNotStarted() {
  if (Director::HasStarted()) throw Failure("values are saved before the game begins");
}

void Save(Line& line) {
  CheckNotStarted();
  std::string key = line.Take("the key").text;
  // Asked before the word is taken, since its text alone no longer tells 5 from "5" in quotation
  // marks.
  bool isNumber = line.NextIsNumber();
  std::string value = line.Take("the value").text;
  if (!isNumber) return Saved::SetText(key, value);
  double number = *ToNumber(value);
  // Whole numbers that fit an int are saved as such: 3 is one, while 3.0 and 3000000000 become
  // floats.
  if (value.find_first_not_of("-0123456789") == std::string::npos && std::abs(number) < 2147483648.0)
    Saved::SetInt(key, static_cast<int>(number));
  else
    Saved::SetFloat(key, static_cast<float>(number));
}

void Language(Line& line) {
  CheckNotStarted();
  Saved::SetInt("First", 1);  // or the device's language would be chosen
  Saved::SetText("Language", line.Take("the language").text);
}

void ExpectSaved(Line& line) {
  Director::Start();
  std::string key = line.Take("the key").text;
  const Word& value = line.Take("the value");
  std::string found = SavedAsText(key);
  std::optional<double> number = value.quoted ? std::nullopt : ToNumber(value.text);
  // Numbers may differ by less than 0.0001, because a float is not exact and is printed with six
  // decimals. Texts must be equal; without quotation marks the bare form counts too, which is how
  // "nothing" is matched.
  bool holds = number ? ToNumber(found) && std::abs(*ToNumber(found) - *number) < 1e-4
                      : found == InQuotes(value.text) || (!value.quoted && found == value.text);
  if (!holds) throw Failure("it is " + found);
}

void CopyFolder(const std::string& from, const std::string& to) {
  using enum std::filesystem::copy_options;
  std::filesystem::create_directories(to);
  // Replaces files of the same name, but leaves others in the target, which is why LoadSave
  // empties it first.
  std::filesystem::copy(from, to, recursive | overwrite_existing);
}

// The store is closed meanwhile, so that its file is whole. What the save lacks is missing then.
void LoadSave(Line& line) {
  if (Director::HasStarted()) throw Failure("the game has started already");
  // Copied before the store is closed, as it is needed to open it again.
  std::string own = Saved::Folder();
  Saved::Open("");
  for (const auto& entry : std::filesystem::directory_iterator(own)) std::filesystem::remove_all(entry);
  CopyFolder(line.Take("the folder").text, own);
  Saved::Open(own);
}

void KeepSave(Line& line) {
  std::string own = Saved::Folder();
  // Writes out what is still in memory, or the copy would lack the latest values.
  Saved::Flush();
  Saved::Open("");
  CopyFolder(own, line.Take("the folder").text);
  Saved::Open(own);
}

std::optional<FullDisk> fullDisk;

// A game that has yet to start opens its store anew, and meets the full disk with it.
void FillDisk(Line& line) {
  // Ends the earlier one before another may begin, so "on" twice does not have two at once.
  fullDisk.reset();
  if (line.TakeSwitch()) fullDisk.emplace();
  if (!Director::HasStarted()) Saved::Open(std::string(Saved::Folder()));
  Launches::Carry("disk", line);
}

const bool known = Commands::Add(
    "Saved values",
    {{"saved", "KEY VALUE", "a value that the player has saved before; in quotation marks it is a text", &Save},
     {"language", "NAME", "the one that the player has chosen before, such as Japanese", &Language},
     {"save load", "FOLDER", "before the start: a copy of a kept save is the player's", &LoadSave},
     {"save keep", "FOLDER", "copies all that is saved there", &KeepSave},
     {"full disk", "on|off", "refuses whatever the game writes, pictures too, from now on and in later launches",
      &FillDisk},
     {"expect saved", "KEY VALUE",
      "what the game has saved; the value \"nothing\" without quotation marks: no such key", &ExpectSaved}});

}  // namespace SavedCommands
