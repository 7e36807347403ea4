#pragma once

#include "components/files/PickedImage.h"

#include <QCoro/QCoroTask>
#include <QObject>
#include <optional>

class FileDialogs;
class Layers;

/// Lets the user choose pictures of this computer:
///
///     const auto image = co_await images.pickImageDataFromGallery();
///
/// The answer is nothing when he cancels, or when the picture cannot be read: then he has been told why.
class PlatformImageService : public QObject {
    Q_OBJECT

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

private:
    using Normalize = QByteArray (*)(const QByteArray &);

    [[nodiscard]] QCoro::Task<std::optional<PickedImage>> pick(Normalize normalize);

    FileDialogs &m_dialogs;
    Layers &m_layers;
};
