#pragma once

#include "components/pages/PageObject.h"
#include "core/pictures/PictureFrame.h"

/// Opens a picture to be framed, and then cuts it out of the file. Both happen beside the views.
class PictureCropper : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The file. It is set once.
    Q_PROPERTY(QByteArray bytes READ bytes WRITE open)
    /// As large as a screen needs it.
    Q_PROPERTY(QImage image MEMBER m_image NOTIFY changed)
    /// The key of the text that tells why there is no picture, or nothing.
    Q_PROPERTY(QString failure MEMBER m_failure NOTIFY changed)
    Q_PROPERTY(bool busy MEMBER m_isBusy NOTIFY changed)
    /// In milliseconds. A crop that takes longer counts as failed.
    Q_PROPERTY(int patience MEMBER m_patience)

public:
    using PageObject::PageObject;

    QByteArray bytes() const { return m_bytes; }
    void open(const QByteArray &bytes);

    /// Ends with one of the signals. Does nothing while another crop is under way.
    Q_INVOKABLE void crop(const PictureFrame &frame);

signals:
    void changed();
    void cropped(const QByteArray &picture);
    void cropFailed();

private:
    [[nodiscard]] QCoro::Task<> decode();
    [[nodiscard]] QCoro::Task<> cutOut(PictureFrame frame);
    void finish(int attempt, const QByteArray &picture);

    QByteArray m_bytes;
    QImage m_image;
    QString m_failure;
    int m_patience = 20'000;
    bool m_isBusy = false;
    /// The number of the latest crop: what comes of an earlier one is too late.
    int m_attempt = 0;
};
