#pragma once
#include <string>
#include <vector>

// A font file of the device. Font::FromFile makes it fit to draw with.
struct InstalledFont {
  std::string name, path;

  // Those that can be read and scaled, by path. It opens every one, which takes its time.
  static std::vector<InstalledFont> All();
  // Removes the letters that it has, and tells how many.
  size_t TakeLetters(std::u32string& letters) const;
};
