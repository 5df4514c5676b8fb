#pragma once
#include "runtime/content/Asset.h"

struct Samples;

// A sound of content/Sounds. It is decoded beside the game when it is first played, and heard as soon as that is done.
class Sound : public Asset {
 public:
  FIELDS(Sound, Asset)

  float Length();  // in seconds, at pitch 1; 0 when it can't be read
  const std::shared_ptr<const Samples>& Decoded();
  void ReleaseData() override { samples = nullptr; }

  std::string file;

 private:
  float length = -1;  // not known yet
  std::shared_ptr<const Samples> samples;
};
