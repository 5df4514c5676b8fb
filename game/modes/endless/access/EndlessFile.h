#pragma once
#include "game/data/files/SafeJsonFile.h"
#include "runtime/storage/Saved.h"

// A file of plain JSON in the endless mode's folder. It holds together with the values saved before it in the same
// frame: what it calls received has been paid.
template <class T>
SafeJsonFile<T> EndlessFile(const char* name) {
  SafeJsonFile<T> file(std::filesystem::path(Saved::Folder()) / "Endless" / name);
  file.SetCryptographyUsage(false);
  file.SetCheckFileHash(true, std::string("Endless_") + name);
  return file;
}
