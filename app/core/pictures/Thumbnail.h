#pragma once

#include <QCoro/QCoroTask>
#include <QImage>
#include <optional>

/// The small picture that a record keeps in base64. Null when there is none.
[[nodiscard]] QCoro::Task<QImage> decodeThumbnail(std::optional<QString> base64);
