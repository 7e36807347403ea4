import QtQuick
import Tessellane.Components
import Tessellane.Shell

// What lies behind the sections. Each section has its own, or two of them would show through each other
// while one takes the other's place.
Surface {
    property bool besideSidebar: false

    color: AppColors.pageBackground
    gradientColors: besideSidebar ? [AppColors.pageBackground, ShellColors.groundBottom] : []
}
