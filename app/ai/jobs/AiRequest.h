#pragma once

#include "ai/jobs/AiPlace.h"
#include "ai/settings/VoziruroSettings.h"
#include "api/address/Endpoint.h"
#include "patterns/colors/PixelColor.h"

#include <QImage>

/// A picture that somebody wants from the server, as these functions write it.
struct AiRequest {
    RequestPath path;
    QJsonObject body;
    /// Of the picture.
    QSize size;
    /// As the job will have it; 0 when nobody knows.
    int kind = 0;
    /// What tells this wish from others, where the body differs each time: the words of the user, for instance.
    QString wish{};
    /// Where the result belongs, if it belongs somewhere.
    std::optional<AiPlace> place{};
};

struct TextToPixel {
    QString description;
    QSize size;
    VoziruroStyle style{};
    bool noBackground = false;
    double textGuidanceScale = 8;
    /// What it is to be drawn in.
    QList<PixelColor> colors{};
};
AiRequest requestFor(const TextToPixel &wanted);

struct ImageToPixel {
    /// A PNG as encodePickedImage makes it: it tells nothing but the pixels.
    QByteArray image;
    QSize imageSize;
    QSize size;
    /// These two are for the workspace.
    std::optional<double> textGuidanceScale{};
    std::optional<int> initImageStrength{};
    std::optional<bool> isPro{};
    /// "subject" or "scenery", only with isPro.
    QString proTheme{};
};
AiRequest requestFor(const ImageToPixel &wanted);
/// The middle of a photo in the shape of the picture that is wanted. In another one, the AI would squeeze it.
QImage cutToShape(const QImage &photo, QSize wanted);

/// A change of a picture.
struct PixelTransform {
    /// "edit", "inpaint", "remove_background", "reduce_colors" or "correct".
    QString action;
    /// A PNG.
    QByteArray image;
    QSize size;
    QString description{};
    /// A PNG that is white where the picture changes.
    QByteArray mask{};
    int numColors = 0;
};
AiRequest requestFor(const PixelTransform &wanted);
