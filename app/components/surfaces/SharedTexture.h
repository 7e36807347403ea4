#pragma once

#include <QSGTexture>
#include <functional>
#include <memory>

class QQuickWindow;

/// A picture on the graphics card, kept as long as any view shows it.
using SharedTexture = std::shared_ptr<QSGTexture>;

/// The texture of a look, painted only when no view of the window shows the same look already. Call it from
/// updatePaintNode. One that is seen much smaller than it is needs smaller copies, or its fine lines break.
SharedTexture sharedTexture(QQuickWindow &window, const QByteArray &look, const std::function<QImage()> &paint,
                            bool withSmallerCopies = false);
