import QtQuick
import Tessellane.Components
import Tessellane.Console

// A quiet text of the dashboard.
Label {
    size: 12
    color: DashboardLooks.quietInk
    wrapMode: Text.Wrap
}
