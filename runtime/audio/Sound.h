#pragma once
#include "runtime/content/Asset.h"

struct Samples;

// A sound of content/Sounds. It is decoded beside the game when it is first played, and heard as soon as that is done.
// What has not been played for some scenes is let go.
class Sound : public Asset {
 public:
  FIELDS(Sound, Asset)

  float Length();  // in seconds, at pitch 1; 0 when it can't be read
  const std::shared_ptr<const Samples>& Decoded();
  void ReleaseData() override { samples = nullptr; }

  std::string file;

 private:
  static void ReleaseUnheard(const std::string& scene);
  static const bool hearsOfScenes;

  float length = -1;  // not known yet
  int lastScene = 0;  // in which it was wanted, counted from the start
  std::shared_ptr<const Samples> samples;
};
