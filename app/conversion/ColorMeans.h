#pragma once

#include "patterns/colors/Lab.h"

#include <cmath>

/// The mean of some colours as the screen mixes them.
struct RgbSum {
    qint64 red = 0;
    qint64 green = 0;
    qint64 blue = 0;
    qint64 count = 0;

    void add(QRgb color)
    {
        red += qRed(color);
        green += qGreen(color);
        blue += qBlue(color);
        ++count;
    }
    void add(const RgbSum &other)
    {
        red += other.red;
        green += other.green;
        blue += other.blue;
        count += other.count;
    }
    QRgb mean() const
    {
        const auto channel = [&](qint64 sum) { return int(std::lround(double(sum) / double(count))); };
        return qRgb(channel(red), channel(green), channel(blue));
    }
};

/// The mean of some colours as the eye sees them.
struct LabSum {
    Lab sum;
    int count = 0;

    void add(const Lab &lab)
    {
        sum.lightness += lab.lightness;
        sum.a += lab.a;
        sum.b += lab.b;
        ++count;
    }
    Lab mean() const { return {sum.lightness / count, sum.a / count, sum.b / count}; }
};
