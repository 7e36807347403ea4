#pragma once

#include "components/pages/PageObject.h"

#include <QCoro/QCoroTask>
#include <QImage>

/// The picture that a pattern sheet shows of its maker, for a view.
class WatermarkAvatar : public PageObject {
    Q_OBJECT
    QML_ELEMENT

    // As the settings of the sheet have them.
    Q_PROPERTY(QString path MEMBER m_path NOTIFY chosen)
    Q_PROPERTY(QString url MEMBER m_url NOTIFY chosen)
    Q_PROPERTY(QImage image MEMBER m_image NOTIFY loaded)

public:
    using PageObject::PageObject;

    void componentComplete() override;

signals:
    void chosen();
    void loaded();

private:
    [[nodiscard]] QCoro::Task<> load();

    QString m_path;
    QString m_url;
    QImage m_image;
};
