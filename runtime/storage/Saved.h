#pragma once
#include <string>

// The player's saved values: numbers and texts under exact keys. The changes of a frame reach the disk at its end,
// together or not at all, so that no kill separates a price from what it bought.
class Saved {
 public:
  static bool Has(const std::string& key);
  static int GetInt(const std::string& key, int otherwise = 0);
  static float GetFloat(const std::string& key, float otherwise = 0);
  static std::string GetText(const std::string& key, const std::string& otherwise = "");
  static void SetInt(const std::string& key, int value);
  static void SetFloat(const std::string& key, float value);
  static void SetText(const std::string& key, const std::string& value);
  static void Remove(const std::string& key);
  static void RemoveAll();
  // Writes what has changed now, for what must not wait for the end of the frame. False when the disk refuses.
  static bool Flush();
  // The same while nobody plays, so the disk may take its time: what was left for such a moment follows.
  static bool Rest();
  static bool HookRest(void (*work)());

  // The folder of saved values and files. Set before the first use; a damaged store in it is put aside, and the last
  // good copy taken.
  static void Open(const std::string& folder);
  // Set when that copy was taken: it knows nothing of what was written beside it since.
  static constexpr const char* TakenFromCopy = "SavedValuesTakenFromCopy";
  static const std::string& Folder();
};
