import QtQuick
import Tessellane.Components
import Tessellane.Shell

// The plain ground of the whole frame.
Surface {
    property bool besideSidebar: false

    color: AppColors.pageBackground
    gradientColors: besideSidebar ? [AppColors.pageBackground, ShellColors.groundBottom] : []
}
