#pragma once

#include "components/pages/PageObject.h"

#include <QQuickItem>

/// Saves what a view shows as a picture, where the user wants it. It may be hidden, and larger than the
/// window, and leaves nothing see-through:
///
///     ViewSaver { id: saver; fileName: "poster"; textKey: "artworkPosterSaved" }
///     FilledButton { loading: saver.saving.running; onClicked: saver.save(poster) }
class ViewSaver : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    /// The time comes behind it, in milliseconds or seconds.
    Q_PROPERTY(QString fileName MEMBER m_fileName REQUIRED)
    Q_PROPERTY(bool countsSeconds MEMBER m_countsSeconds)
    /// Of the text that tells what has been saved, above the place where it lies.
    Q_PROPERTY(QString textKey MEMBER m_textKey REQUIRED)
    Q_PROPERTY(PageAction *saving MEMBER saving CONSTANT)

public:
    using PageObject::PageObject;

    PageAction *const saving = new PageAction(this);

    /// So many pixels for each unit of the view, unless no graphics card could paint that.
    Q_INVOKABLE void save(QQuickItem *view, qreal scale = 1);

signals:
    /// The user learns where it lies after that.
    void saved();

private:
    QString m_fileName;
    QString m_textKey;
    bool m_countsSeconds = false;
};
