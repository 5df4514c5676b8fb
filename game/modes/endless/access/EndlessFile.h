#pragma once
#include "game/data/files/SafeJsonFile.h"
#include "runtime/storage/Saved.h"

// A file of plain JSON in the endless mode's folder.
template <class T>
SafeJsonFile<T> EndlessFile(const char* name) {
  SafeJsonFile<T> file(std::filesystem::path(Saved::Folder()) / "Endless" / name);
  file.SetCryptographyUsage(false);
  return file;
}
