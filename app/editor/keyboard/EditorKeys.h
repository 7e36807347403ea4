#pragma once

#include "canvas/drawing/Drawing.h"
#include "components/shortcuts/ActionKeys.h"

struct ColorCodeOptions;

/// The keys of the editor. Besides those of its actions, they take a colour by its code: while Alt is held, letters and
/// digits make up the code; letting go of Alt takes the colour.
class EditorKeys : public ActionKeys {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(Drawing *drawing MEMBER m_drawing)
    /// What is typed so far, in capitals.
    Q_PROPERTY(QString code READ code NOTIFY codeChanged)
    /// The first codes of the palette that begin like that.
    Q_PROPERTY(QStringList candidates READ candidates NOTIFY codeChanged)

public:
    using ActionKeys::ActionKeys;

    QString code() const { return m_code; }
    QStringList candidates() const;

signals:
    void codeChanged();

protected:
    bool wants(const QKeyEvent &key) const override { return isForCode(key) || ActionKeys::wants(key); }
    void press(const QKeyEvent &key) override;
    void miss() override { setCode({}); }
    bool release(const QKeyEvent &key) override;

private:
    const ColorCodeOptions &options() const;
    bool isForCode(const QKeyEvent &key) const;
    void setCode(const QString &code);
    /// All colours that the panel beside the canvas offers, too.
    QList<PixelColor> palette() const;
    void take(const QString &code);

    QPointer<Drawing> m_drawing;
    QString m_code;
};
