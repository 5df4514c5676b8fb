/*
 * Measures loudness in two steps. Hear runs the samples through two filters in a row and keeps the
 * mean power of each tenth of a second; Loudness later averages these powers and turns them into
 * decibels. Filters and unfinished sums last from call to call, so a signal may come in blocks of
 * any length.
 */
#include "tools/source/director/ears/LoudnessMeter.h"

#include <cmath>
#include <numbers>
#include <utility>

#include "runtime/audio/Mixer.h"

namespace {
constexpr double silence = -70;

double ToLoudness(double power) { return power > 0 ? std::max(silence, 10 * std::log10(power) - 0.691) : silence; }
}  // namespace

double LoudnessMeter::Filter::Pass(double sample) {
  double out = input[0] * sample + input[1] * in1 + input[2] * in2 - output[0] * out1 - output[1] * out2;
  in2 = std::exchange(in1, sample);
  // Both histories shift only after "out" is computed from the old values.
  out2 = std::exchange(out1, out);
  return out;
}

LoudnessMeter::Filter LoudnessMeter::Head() {
  constexpr double gain = 1.5848647, atEdge = 1.2587209, width = 0.7071752;
  double edge = std::tan(std::numbers::pi * 1681.9745 / Mixer::rate), square = edge * edge;
  double all = 1 + edge / width + square;
  // Dividing by "all" makes the weight of the newest output 1, so it needn't be stored.
  return {{(gain + atEdge * edge / width + square) / all, 2 * (square - gain) / all,
           (gain - atEdge * edge / width + square) / all},
          {2 * (square - 1) / all, (1 - edge / width + square) / all}};
}

LoudnessMeter::Filter LoudnessMeter::Rumble() {
  constexpr double width = 0.5003270;
  double edge = std::tan(std::numbers::pi * 38.135471 / Mixer::rate), square = edge * edge;
  double all = 1 + edge / width + square;
  return {{1, -2, 1}, {2 * (square - 1) / all, (1 - edge / width + square) / all}};
}

void LoudnessMeter::Hear(std::span<const int16_t> samples) {
  for (int16_t sample : samples) {
    double heard = rumble.Pass(head.Pass(sample / 32768.0));
    sum += heard * heard;
    // An unfinished tenth waits here for more samples and is not yet in Loudness.
    if (++count < Mixer::rate / 10) continue;
    powers.push_back(std::exchange(sum, 0) / std::exchange(count, 0));
  }
}

double LoudnessMeter::Loudness() const {
  // Of stretches of 0.4 s, first those that are no silence count, then those that are not far below these.
  auto meanAbove = [this](double least) {
    double total = 0;
    int heard = 0;
    for (size_t i = 3; i < powers.size(); i++) {
      double power = (powers[i - 3] + powers[i - 2] + powers[i - 1] + powers[i]) / 4;
      if (ToLoudness(power) <= least) continue;
      total += power;
      heard++;
    }
    return ToLoudness(heard > 0 ? total / heard : 0);
  };
  // Stretches at -20, -20 and -45 average about -21.8, so the second pass drops what is at or
  // below -31.8 and gives -20.
  return meanAbove(meanAbove(silence) - 10);
}
