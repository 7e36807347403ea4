#pragma once

#include <QRect>
#include <QString>

class LanguageController;

// Where on a canvas the AI draws. All regions are in cells.

/// Of a picture.
constexpr int shortestAiSide = 32;
constexpr int longestAiSide = 200;

/// A region of a size that the user's words have placed: "top-left", "top-right", "bottom-left", "bottom-right", or
/// anything else for the centre. It never leaves the canvas.
QRect placeAtAnchor(const QString &anchor, QSize wanted, QSize canvas);
/// The region with room for the smallest picture, around the same centre, if the canvas has that room.
QRect growRegionToMinimum(const QRect &region, QSize canvas);
/// With even sides, as the AI draws them.
QRect evenRegion(const QRect &region, QSize canvas);
/// The key of the text that tells why the AI cannot fill a region, or nothing.
QString checkGenerateRegion(const QRect &region);
/// Tells the user which region it is; without an anchor, he has selected it himself.
QString regionSummary(const LanguageController &language, const QRect &region, const QString &anchor = {});
/// The same without the size, for a region that may have come about in any way.
QString placeName(const LanguageController &language, const QRect &region, QSize canvas);

/// A PNG for PixelTransform that is white where a picture changes. A picture sent with a margin to the right and below
/// has the padded size.
QByteArray buildRegionMask(const QRect &region, QSize canvas, QSize padded = {});
