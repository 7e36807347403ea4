/*
 * Keeps a table of the textures in use, by window and look, so that equal pictures are shared. Its
 * pointers are weak: when the last view lets go, forget() removes the entry and deletes the
 * texture.
 */
#include "SharedTexture.h"

#include <QHash>
#include <QMutex>
#include <QQuickWindow>

using Place = std::pair<QQuickWindow *, QByteArray>;

static QHash<Place, std::weak_ptr<QSGTexture>> textures;
static QMutex mutex; // every window may draw in a thread of its own

SharedTexture sharedTexture(QQuickWindow &window, const QByteArray &look, const std::function<QImage()> &paint,
                            bool withSmallerCopies)
{
    const Place place(&window, look);
    {
        // The lock covers the lookup but not the painting, so that other windows need not wait for
        // it.
        const QMutexLocker lock(&mutex);
        if (SharedTexture texture = textures.value(place).lock())
            return texture;
    }
    const auto forget = [place](QSGTexture *texture) {
        {
            const QMutexLocker lock(&mutex);
            textures.remove(place);
        }
        delete texture;
    };
    const auto kind = withSmallerCopies ? QQuickWindow::TextureHasMipmaps : QQuickWindow::TextureCanUseAtlas;
    const SharedTexture texture(window.createTextureFromImage(paint(), kind), forget);
    const QMutexLocker lock(&mutex);
    textures.insert(place, texture);
    return texture;
}
