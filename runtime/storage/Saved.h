#pragma once
#include <string>

// The player's saved values: numbers and texts under exact keys. Each is written through when it changes, and survives
// the process.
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

  // The folder of saved values and files. Set before the first use; a damaged store in it is put aside, and the last
  // good copy taken.
  static void Open(const std::string& folder);
  static const std::string& Folder();
};
