const style = `
  body { margin: 0; background: #000; color: #fff; font: 11px sans-serif; user-select: none; -webkit-tap-highlight-color: transparent }
  video, #poster { position: fixed; width: 100%; height: 100% }
  #poster { background: center / cover; pointer-events: none }
  button { display: flex; align-items: center; justify-content: center; padding: 0; border: 0; background: none }
  #toggle { position: fixed; left: calc(50% - 28px); top: calc(50% - 28px); width: 56px; height: 56px }
  #bar { position: fixed; left: 0; right: 0; bottom: 0; padding: 0 12px; background: rgba(0, 0, 0, 0.35) }
  #times { display: flex; align-items: center; gap: 10px; text-align: center }
  #times span { min-width: 30px }
  input { flex: 1; min-width: 0; height: 28px; margin: 0; appearance: none; background: none; --progress: 0% }
  input::-webkit-slider-runnable-track { height: 3px; border-radius: 2px;
    background: linear-gradient(to right, #f7866a var(--progress), rgba(255, 255, 255, 0.4) var(--progress)) }
  input::-webkit-slider-thumb { appearance: none; width: 3px; height: 3px }
  #full { width: 44px; height: 36px; margin-left: auto }
  .playing .play, body:not(.playing) .pause, .playing:not(.tapped) #toggle, .playing:not(.tapped) #bar { display: none }`

const body = `
  <button id="toggle">
    <svg class="play" width="56" height="56" viewBox="0 0 100 100" fill="#fff"><circle cx="50" cy="50" r="48" fill="#000" fill-opacity=".4" stroke="#fff" stroke-width="4"/><path d="M40 30.500a3 3 0 0 1 4.600-2.500l28 19.400a3 3 0 0 1 0 5.100l-28 19.400A3 3 0 0 1 40 69.500z"/></svg>
    <svg class="pause" width="56" height="56" viewBox="0 0 56 56" fill="#fff"><circle cx="28" cy="28" r="28" fill="#000" fill-opacity=".4"/><rect x="18" y="18" width="7.500" height="20" rx="2.500"/><rect x="30.500" y="18" width="7.500" height="20" rx="2.500"/></svg>
  </button>
  <div id="bar">
    <div id="times"><span id="position">0:00</span><input type="range" aria-label="进度" value="0" max="1" step="any"><span id="duration">0:00</span></div>
    <button id="full" aria-label="全屏"><svg width="22" height="22" viewBox="0 0 24 24" fill="none" stroke="#fff" stroke-width="1.500" stroke-linecap="round" stroke-linejoin="round"><path d="M4 8V6a2 2 0 0 1 2-2h2M4 16v2a2 2 0 0 0 2 2h2M16 4h2a2 2 0 0 1 2 2v2M16 20h2a2 2 0 0 0 2-2v-2"/></svg></button>
  </div>`

/** Runs in the web view. Tapping the video shows the controls for a few seconds, as in the app's own player. */
const script = `
  const video = document.querySelector('video')
  const seekBar = document.querySelector('input')
  const find = (id) => document.getElementById(id)
  const { classList } = document.body
  const formatTime = (seconds) => Math.floor(seconds / 60) + ':' + String(Math.floor(seconds % 60)).padStart(2, '0')
  let timer
  function update() {
    const duration = video.duration || 0
    classList.toggle('playing', !video.paused)
    find('toggle').setAttribute('aria-label', video.paused ? '播放' : '暂停')
    find('position').textContent = formatTime(video.currentTime)
    find('duration').textContent = formatTime(duration)
    seekBar.value = duration && video.currentTime / duration
    seekBar.style.setProperty('--progress', seekBar.value * 100 + '%')
  }
  for (const event of ['play', 'pause', 'ended', 'timeupdate', 'loadedmetadata']) video.addEventListener(event, update)
  video.addEventListener('play', () => find('poster').remove(), { once: true })
  video.onclick = () => {
    clearTimeout(timer)
    if (classList.toggle('tapped')) timer = setTimeout(() => classList.remove('tapped'), 4000)
  }
  find('toggle').onclick = () => {
    classList.remove('tapped')
    if (video.paused) video.play()
    else video.pause()
  }
  seekBar.oninput = () => {
    video.currentTime = seekBar.value * (video.duration || 0)
  }
  find('full').onclick = () => {
    if (document.fullscreenElement) document.exitFullscreen()
    else document.documentElement.requestFullscreen()
  }
  update()`

/** Returns the HTML of a video player with the same controls as the app's own player. */
export const createPlayerHtml = (video: string, poster: string) =>
  `<meta name="viewport" content="width=device-width"><style>${style}</style>
  <video src="${video}" playsinline></video><div id="poster" style="background-image: url('${poster}')"></div>
  ${body}<script>${script}</script>`
