#pragma once
#include <cstdint>
#include <span>
#include <vector>

// How loud a long signal is, as broadcasters measure it (ITU-R BS.1770): weighed as the ear does, pauses left out.
class LoudnessMeter {
 public:
  void Hear(std::span<const int16_t> samples);
  double Loudness() const;  // in LUFS, of which one is a decibel; -70 is silence

 private:
  struct Filter {
    double input[3], output[2];  // the weights of the last samples, and of what came out of them
    double in1 = 0, in2 = 0, out1 = 0, out2 = 0;
    double Pass(double sample);
  };
  static Filter Head();  // high tones count more, as they do behind a head
  static Filter Rumble();

  Filter head = Head(), rumble = Rumble();
  double sum = 0;
  int count = 0;
  std::vector<double> powers;  // of each tenth of a second
};
