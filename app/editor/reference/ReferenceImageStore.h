#pragma once

#include "core/sharing/SharedObjects.h"
#include "editor/reference/StoredReferenceImage.h"

#include <QCoro/QCoroTask>
#include <QPointer>
#include <QThreadPool>
#include <QTimer>
#include <QUrl>

class Drawing;
class Layers;
class PlatformImageService;
class Preferences;
struct PickedImage;

/// The reference picture of the editor. What changes here is seen at once and kept in the background.
class ReferenceImageStore : public QObject {
    Q_OBJECT
    QML_ELEMENT
    QML_SINGLETON
    SHARED_WITH_QML(ReferenceImageStore)

    Q_PROPERTY(ReferenceImageState state READ state NOTIFY changed)
    /// The address of its file; empty without a picture.
    Q_PROPERTY(QUrl source READ source NOTIFY changed)

public:
    ReferenceImageStore(Preferences &preferences, PlatformImageService &images, Layers &layers);
    ~ReferenceImageStore() override;

    /// Where the copies of pictures lie.
    QString folder;

    const ReferenceImageState &state() const { return m_state; }
    QUrl source() const;

    /// For an editor that opens: another program may have changed the picture.
    Q_INVOKABLE void loadReferenceState();

    /// Lets the user choose a picture, in place of the present one, for as long as the editor of the drawing is there.
    Q_INVOKABLE void addReferenceImage(Drawing *drawing);
    Q_INVOKABLE void deleteReferenceImage();

    /// Takes the fields of the state that are given: change({opacity: 0.5}).
    Q_INVOKABLE void change(const QJsonObject &fields);
    Q_INVOKABLE void setReferenceDisplayMode(const QString &name);
    Q_INVOKABLE void minimizeReferenceWindow() { change({{"minimized", true}, {"visible", true}}); }
    Q_INVOKABLE void restoreReferenceWindow() { change({{"minimized", false}, {"visible", true}}); }
    /// Only while there is a picture.
    Q_INVOKABLE void openReferenceQuickControls();

signals:
    void changed();

private:
    [[nodiscard]] QCoro::Task<> load();
    [[nodiscard]] QCoro::Task<> add(QPointer<Drawing> drawing);
    [[nodiscard]] QCoro::Task<> storeReferenceImageFile(PickedImage picked, ReferenceImageState placed);
    [[nodiscard]] QCoro::Task<> saveReferenceState();
    void saveNow();
    void show(const ReferenceImageState &state);

    Preferences &m_preferences;
    PlatformImageService &m_images;
    Layers &m_layers;
    const StoredReferenceImage m_stored;
    ReferenceImageState m_state;
    /// Until changes are written.
    QTimer m_pause;
    /// One after the other, in their order.
    QThreadPool m_thread;
};
