#pragma once

#include "components/pages/PageObject.h"
#include "components/pictures/SharedPicture.h"

#include <QTimer>

/// The picture at an address, for one view to show.
class RemotePicture : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// As the server tells it.
    Q_PROPERTY(QString address MEMBER m_address NOTIFY addressChanged)
    /// What it shows, if its address is another one each time.
    Q_PROPERTY(QString content MEMBER m_content NOTIFY addressChanged)
    /// Whether the server learns who wants it, see PictureLoader.
    Q_PROPERTY(bool asUser MEMBER m_asUser NOTIFY addressChanged)
    /// The pixels that the picture has to cover; a side of 0 has no say. Nothing is loaded while both are 0.
    Q_PROPERTY(QSize size MEMBER m_size NOTIFY sizeChanged)

    Q_PROPERTY(State state READ state NOTIFY changed)
    Q_PROPERTY(QImage image READ image NOTIFY changed)
    /// Width by height; 0 while the picture is not known.
    Q_PROPERTY(qreal ratio READ ratio NOTIFY changed)

public:
    enum State { Loading, Ready, Failed };
    Q_ENUM(State)

    explicit RemotePicture(QObject *parent = nullptr);

    State state() const;
    QImage image() const;
    qreal ratio() const;

    /// Loads the picture afresh after a failure.
    Q_INVOKABLE void retry();

    void componentComplete() override;

signals:
    void addressChanged();
    void sizeChanged();
    void changed();

private:
    void forget();
    void startAfresh();
    void load();
    void take();
    bool isLargeEnough() const;

    QString m_address;
    QString m_content;
    bool m_asUser = false;
    QSize m_size;

    std::shared_ptr<SharedPicture> m_shown;
    std::shared_ptr<SharedPicture> m_awaited;
    bool m_failed = false;
    QTimer m_pause;
};
