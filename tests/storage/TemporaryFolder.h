#pragma once
#include <stdlib.h>

#include <filesystem>

#include "runtime/storage/Saved.h"

// An empty folder that goes with its owner.
struct TemporaryFolder {
  TemporaryFolder() {
    std::string name = (std::filesystem::temp_directory_path() / "grindle-XXXXXX").string();
    if (!mkdtemp(name.data()))
      throw std::filesystem::filesystem_error("no temporary folder", std::error_code(errno, std::generic_category()));
    path = name;
  }
  // Saved values that still lay in it would be written once more when they give way to others.
  ~TemporaryFolder() {
    if (Saved::Folder() == path) Saved::Open("");
    std::error_code ignored;
    std::filesystem::remove_all(path, ignored);
  }
  TemporaryFolder(const TemporaryFolder&) = delete;
  TemporaryFolder& operator=(const TemporaryFolder&) = delete;

  std::filesystem::path path;
};
