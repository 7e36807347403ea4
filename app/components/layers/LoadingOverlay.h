#pragma once

#include <QObject>
#include <QPointer>

class Layers;

/// Blocks the program with a loading animation for as long as it lives.
class LoadingOverlay : public QObject {
    Q_OBJECT

public:
    explicit LoadingOverlay(Layers &layers);
    ~LoadingOverlay() override { dismiss(); }

    Q_INVOKABLE void dismiss();

private:
    QPointer<QObject> m_view;
};
