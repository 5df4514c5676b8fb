#pragma once
#include <sys/types.h>

#include <filesystem>
#include <map>
#include <string>

// What a device that loses its power finds in a folder: each file under its last name, but with the bytes that it had
// when it was last synced.
class PowerCut {
 public:
  explicit PowerCut(std::filesystem::path folder);  // all that is there by now is safe
  ~PowerCut();
  PowerCut(const PowerCut&) = delete;
  PowerCut& operator=(const PowerCut&) = delete;

  void NoteSync(int file);
  // From here on nothing more reaches the disk.
  void Strike();
  // Once nobody uses the folder any more.
  void LeaveWhatWasSynced() const;

 private:
  std::filesystem::path folder;
  std::map<ino_t, std::string> synced;
  std::map<std::filesystem::path, std::string> left;
};
