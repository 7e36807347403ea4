#pragma once

#include "core/failure/Failure.h"
#include "creation/charts/ChartExtractResult.h"
#include "creation/photo/ImageToPixelInput.h"

#include <QCoro/QCoroTask>
#include <QSize>
#include <functional>

ENUMERATION(ChartExtractPhase, grid, ocr, sample, match)

struct ChartExtractProgress {
    Q_GADGET
    FIELD(ChartExtractPhase, phase)
    /// 0 until they are known.
    FIELD(int, columns)
    FIELD(int, rows)
    /// Of all the work, from 0 to 1.
    FIELD(std::optional<double>, share)
    FIELD(std::optional<int>, secondsLeft)
};

/// Reads photos of printed charts, once something that can do so is put in here. It gets the photo, the size of the
/// chart if the user has told it, and a function for its reports, and throws one of the failures below.
struct ChartReader {
    std::function<QCoro::Task<ChartExtractResult>(ImageToPixelInput photo, QSize size,
                                                  std::function<void(const ChartExtractProgress &)> report)>
        extractChart;

    static Failure noGrid() { return Failure("no chart found", "chartExtractErrorNotStandard"); }
    static Failure timeout() { return Failure("reading a chart took too long", "chartExtractErrorTimeout"); }
};
