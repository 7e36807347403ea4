#pragma once

#include <QImage>
#include <optional>

/// The cells without the white or empty ground that reaches in from their edges. Nothing when there is hardly any, or
/// when nothing else would be left.
std::optional<QImage> removeEdgeBackground(const QImage &cells);
