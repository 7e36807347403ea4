#pragma once

#include "components/files/PickedImage.h"
#include "core/sharing/SharedObjects.h"

#include <QCoro/QCoroTask>
#include <QJSValue>
#include <optional>

class FileDialogs;
class Layers;

/// Lets the user choose pictures of this computer:
///
///     const auto image = co_await images.pickImageDataFromGallery();
///     PlatformImageService.pickImageDataFromGallery(image => …)
///
/// The answer is nothing when he cancels, or when the picture cannot be read: then he has been told why.
class PlatformImageService : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(PlatformImageService)

public:
    PlatformImageService(FileDialogs &dialogs, Layers &layers, QObject *parent = nullptr)
        : QObject(parent)
        , m_dialogs(dialogs)
        , m_layers(layers)
    {
    }

    /// A very large picture comes smaller, to be shown or sent.
    [[nodiscard]] QCoro::Task<std::optional<PickedImage>> pickImageDataFromGallery();
    /// The file as it is, for whoever reduces the picture himself.
    [[nodiscard]] QCoro::Task<std::optional<PickedImage>> pickOriginalImage();

    Q_INVOKABLE void pickImageDataFromGallery(const QJSValue &answered);
    Q_INVOKABLE void pickOriginalImage(const QJSValue &answered);

    /// Several, if allowed. Fails with a Failure instead of telling the user.
    [[nodiscard]] QCoro::Task<QList<PickedImage>> pickImages(bool allowMultiple);

private:
    using Normalize = QByteArray (*)(const QByteArray &);

    [[nodiscard]] QCoro::Task<QList<PickedImage>> pick(bool allowMultiple, Normalize normalize);
    [[nodiscard]] QCoro::Task<std::optional<PickedImage>> pickOne(Normalize normalize);

    FileDialogs &m_dialogs;
    Layers &m_layers;
};
